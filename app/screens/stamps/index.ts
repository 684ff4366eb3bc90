import camera from './camera';
import codeSettings from './codeSettings';
import pointGet from './pointGet';
import pointPopUp from './pointPopUp';
import shopQr from './shopQr';
import staffCode from './staffCode';
import stampAlert from './stampAlert';
import stampBonus from './stampBonus';
import stampGrant from './stampGrant';
import stampGranted from './stampGranted';
import stampNotes from './stampNotes';
import wrongCode from './wrongCode';
import wrongQr from './wrongQr';

export const stamps = [
  pointGet,
  pointPopUp,
  stampAlert,
  stampNotes,
  camera,
  wrongQr,
  staffCode,
  wrongCode,
  stampGrant,
  stampGranted,
  stampBonus,
  shopQr,
  codeSettings,
];
