import type { CSSProperties, ReactNode } from 'react';
import type { ViewStyle } from 'react-native';

/** A form of the page, by which password managers know what belongs together. It never submits itself. */
export const FormFrame = ({
  style,
  children,
}: {
  readonly style: ViewStyle;
  readonly children: ReactNode;
}) => (
  <form
    noValidate
    onSubmit={event => event.preventDefault()}
    style={{ ...(style as CSSProperties), display: 'flex', flexDirection: 'column', margin: 0 }}
  >
    {children}
  </form>
);
