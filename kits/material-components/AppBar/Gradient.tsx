import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';

/** Darkens a picture towards its lower edge, so that a light title can be read on it. */
export const Gradient = ({ children }: { readonly children: ReactNode }) => (
  <LinearGradient
    colors={['#FFFFFF00', 'rgba(0,0,0,.8)']}
    style={{ height: 130, justifyContent: 'space-between' }}
  >
    {children}
  </LinearGradient>
);
