import { button, openLink, screen } from '../../../authoring';
import { bookingPage, salonPhone } from '../../settings';
import { closableCard, popUp } from '../shared/popUp';

export default screen('予約', popUp, () =>
  closableCard(
    [
      button('ネット予約', openLink(bookingPage), { primaryColor: '#d20202' }),
      button('電話予約', openLink(`tel:${salonPhone}`), { primaryColor: '@text' }),
    ],
    { iconSize: 34 },
  ),
);
