/** A colour in a web notation, or a branding token such as "@primary" or "@contrast:backgroundColor". */
export type Color = string;

export interface Shadow {
  readonly enabled: boolean;
  readonly x?: number;
  readonly y?: number;
  readonly size?: number;
  readonly color?: Color;
}

export interface BoxStyle {
  readonly backgroundColor?: Color;
  readonly backgroundStyle?: 'color' | 'none' | 'image';
  readonly borderColor?: Color;
  readonly borderWidth?: number;
  readonly borderStyle?: 'none' | 'solid';
  readonly borderRadius?: number;
  readonly borderTopLeftRadius?: number | null;
  readonly borderTopRightRadius?: number | null;
  readonly borderBottomLeftRadius?: number | null;
  readonly borderBottomRightRadius?: number | null;
  readonly shadow?: Shadow | boolean;
}

export interface TextStyle {
  readonly color?: Color;
  readonly fontSize?: number;
  /** A family, or "@body" or "@heading". */
  readonly fontFamily?: string;
  readonly fontWeight?: string | number;
  readonly fontStyle?: 'normal' | 'italic';
  readonly textAlignment?: 'left' | 'center' | 'right';
}

/** Of a label. Screens are designed with it as well, so that nothing has to move once they are drawn. */
export const getLineHeight = (fontSize: number): number => Math.round(fontSize * 1.4);
