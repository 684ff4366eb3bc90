import type { ReactNode } from 'react';

export interface SidewaysProps {
  readonly children: ReactNode;
}
