import webReservation from './webReservation';

export const shops = [webReservation];
