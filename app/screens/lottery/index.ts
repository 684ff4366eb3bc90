import draw from './draw';
import lotteryPage from './lottery';
import lotteryAlert from './lotteryAlert';
import lotteryMissed from './lotteryMissed';
import lotteryWon from './lotteryWon';

export const lottery = [lotteryPage, lotteryAlert, draw, lotteryWon, lotteryMissed];
