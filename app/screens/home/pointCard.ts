import {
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
import { completeProfile, passStaffCheck, signIn } from '../shared/gates';
import { isMember } from '../shared/people';
import { tilePicture } from './tilePicture';

const lotteryAndStamps = all(ホーム画面)
  .where(tile => tile.ポイントカード)
  .or(tile => tile.おみくじ)
  .sortedBy(tile => tile.おみくじ, 'desc').paged;

/** The card's tiles are a little smaller than those beside it. */
const HEIGHT = 130;

const ready = [signIn, passStaffCheck, completeProfile];

/** The member's points, and what they are good for. */
export const pointCard = () =>
  section(
    [
      label('Ostrel Points', { textAlignment: 'center' }),
      when(
        isMember,
        row([
          label(me.ポイント数.withCommas, { fontSize: 36, fontWeight: '700', textAlignment: 'right' }),
          label('Points'),
        ]),
      ),
      progressBar({
        progressValue: me.ポイント数,
        maxValue: 200,
        styles: { progressColor: '#d802d3', backgroundColor: '#E0E0E0', rounding: 100 },
      }),
      button('クーポンに交換', [signIn, completeProfile, navigate('クーポンに交換', 'floatUp')]),
      list(lotteryAndStamps, tile =>
        layers([
          when(
            tile.ポイントカード,
            tilePicture(tile, 'ポイントカード', [ready, navigate('ポイントゲット！')], HEIGHT),
          ),
          when(
            not(tile.ポイントカード),
            tilePicture(
              tile,
              'おみくじ',
              [
                ready,
                when(me.次に抽選使える日.isAfter(now), navigate('抽選アラート')),
                navigate('抽選', 'modal'),
              ],
              HEIGHT,
            ),
          ),
        ]),
      ),
    ],
    { backgroundColor: '@background', shadow: true, borderRadius: 8, gap: 12 },
  );
