import homePage from './home';
import homePointCard from './homePointCard';
import myPage from './myPage';
import onlineStore from './onlineStore';
import pushPermission from './pushPermission';
import updateNotice from './updateNotice';

export const home = [pushPermission, homePage, homePointCard, onlineStore, myPage, updateNotice];
