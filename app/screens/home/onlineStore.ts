import { image, logOut, openLink, screen, update, when } from '../../../authoring';
import { me } from '../../schema';
import { onlineStore } from '../../settings';
import { logoBar } from '../shared/bars';
import { pageSwitch } from '../shared/pageSwitch';
import { tabBar } from '../shared/tabBar';

const raiseVisits = update(me, { 来店数: me.ポイント数 });

export default screen(
  'Parvona',
  {
    background: '@primary',
    onVisit: [
      when(me.来店数.isEmpty, raiseVisits),
      when(me.来店数.isBelow(me.ポイント数), raiseVisits),
      when(me.退会済, logOut),
    ],
  },
  () => [
    logoBar(),
    pageSwitch('Parvona', { others: 'text' }),
    // A square that grows with a wider phone.
    image('onlineStoreBanner', {
      above: 0,
      height: 390,
      fit: 'contain',
      accessibleName: 'オンラインストア',
      tap: openLink(onlineStore),
    }),
    tabBar('ホーム'),
  ],
);
