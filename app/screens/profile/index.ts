import ageStep from './ageStep';
import genderStep from './genderStep';
import incompleteProfile from './incompleteProfile';
import memberInfo from './memberInfo';
import missingShop from './missingShop';
import occupationStep from './occupationStep';
import profileInput from './profileInput';
import profileSettings from './profileSettings';
import shopStep from './shopStep';

export const profile = [
  profileInput,
  incompleteProfile,
  ageStep,
  genderStep,
  occupationStep,
  shopStep,
  missingShop,
  memberInfo,
  profileSettings,
];
