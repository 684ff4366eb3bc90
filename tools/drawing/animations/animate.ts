/*
 * Turns the listed animations into Lottie JSON, one file for each, called after its name.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Animation } from './animation';
import { bonus } from './bonus';
import { done } from './done';
import { lotteryDraw } from './lotteryDraw';
import { lotteryMissed } from './lotteryMissed';
import { lotteryWon } from './lotteryWon';
import { waiting } from './waiting';
import { writeLottie } from './writeLottie';

const animations: readonly Animation[] = [waiting, done, bonus, lotteryDraw, lotteryWon, lotteryMissed];

/** `npx tsx tools/drawing/animations/animate.ts` writes every animation; `/?kits` shows them side by side. */
for (const animation of animations) {
  // Starts from this script's folder, so the working directory doesn't matter; app/animations must
  // exist, since writing a file creates no folder.
  const file = join(__dirname, '../../../app/animations', `${animation.name}.json`);
  writeFileSync(file, `${writeLottie(animation)}\n`);
}
