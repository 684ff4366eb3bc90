import {
  type Actions,
  all,
  button,
  label,
  layers,
  list,
  navigate,
  not,
  now,
  progressBar,
  row,
  section,
  when,
} from '../../../authoring';
import { me, ホーム画面 } from '../../schema';
import { salonName } from '../../settings';
import { completeProfile, passStaffCheck, signIn } from '../shared/gates';
import { isMember } from '../shared/people';
import { type Tile, tilePicture } from './tilePicture';

const lotteryAndStamps = all(ホーム画面)
  .where(tile => tile.ポイントカード)
  .or(tile => tile.おみくじ)
  .sortedBy(tile => tile.おみくじ, 'desc').paged;

/** The tiles of the card, which is a little narrower than the page. */
const HEIGHT = 130;
const memberTile = (tile: Tile, name: string, tap: Actions) =>
  tilePicture(tile, name, [signIn, passStaffCheck, completeProfile, tap], HEIGHT);

const points = row([
  label(me.ポイント数.withCommas, { fontSize: 36, fontWeight: '700', textAlignment: 'right' }),
  label('Points'),
]);

const toLottery = [
  when(me.次に抽選使える日.isAfter(now), navigate('抽選アラート')),
  navigate('抽選', 'modal'),
];

/** The member's points, and what can be done with them. */
export const pointCard = () =>
  section(
    [
      label(`${salonName} Points`, { headingLevel: 2, textAlignment: 'center' }),
      // Its place is kept until the member is known.
      section(when(isMember, points), { height: 52, padding: 0 }),
      progressBar({
        progressValue: me.ポイント数,
        maxValue: 200,
        accessibleName: `${salonName} Points`,
        styles: { progressColor: '#d802d3', backgroundColor: '#E0E0E0', rounding: 100 },
      }),
      button('クーポンに交換', [signIn, completeProfile, navigate('クーポンに交換', 'floatUp')]),
      list(
        lotteryAndStamps,
        tile =>
          layers([
            when(tile.ポイントカード, memberTile(tile, 'ポイントカード', navigate('ポイントゲット！'))),
            when(not(tile.ポイントカード), memberTile(tile, 'おみくじ', toLottery)),
          ]),
        { height: 2 * HEIGHT + 8 },
      ),
    ],
    { backgroundColor: '@background', shadow: true, borderRadius: 8, gap: 12 },
  );
