import { randomNumber } from '../../../authoring';
import { me } from '../../schema';
import { lotteryOdds } from '../../settings';

/*
 * A challenge writes a random number into the member's 抽選. The draw decides by it, once, and leaves 0.
 */

/** From half to half, so that each whole number between them comes equally often. */
export const newNumber = { 抽選: randomNumber(0.5, lotteryOdds + 0.5) };
export const usedUp = { 抽選: 0 };

export const isDrawn = me.抽選.isAbove(0);
export const hasWon = me.抽選.is(1);
