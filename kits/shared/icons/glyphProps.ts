import type { IconName } from '../manifest';

export interface GlyphProps {
  readonly name: IconName;
  readonly size?: number;
  readonly color: string;
}
