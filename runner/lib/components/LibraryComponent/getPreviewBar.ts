import type { RunnerContext } from '../../../context/runnerContext';
import { deviceFacts } from '../../../device/deviceFacts';

const HEIGHT = 64;

/** What the editor's own bar takes of the window's height while it previews a page. A frame holds no such bar. */
export function getPreviewBar({ isPreviewer, host }: Pick<RunnerContext, 'isPreviewer' | 'host'>): number {
  const isPage = host.previewType === 'web' || host.previewType === 'responsive';
  return isPreviewer && isPage && !deviceFacts.hasPreviewFrame() ? HEIGHT : 0;
}
