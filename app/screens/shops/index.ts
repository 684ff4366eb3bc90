import bookingOfShop from './bookingOfShop';
import bookingOfTile from './bookingOfTile';
import reservationChoice from './reservationChoice';
import shopForm from './shopForm';
import shopInformation from './shopInformation';
import shopList from './shopList';
import webReservation from './webReservation';

export const shops = [
  shopInformation,
  reservationChoice,
  webReservation,
  bookingOfShop,
  bookingOfTile,
  shopList,
  shopForm,
];
