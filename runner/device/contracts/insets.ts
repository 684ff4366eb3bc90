/** The room that the system's own bars and the notch take from the window, in layout units. */
export interface EdgeInsets {
  readonly top: number;
  readonly bottom: number;
}

export interface Insets {
  /** Known from the first frame on; 0 where nothing covers the window. */
  read(): EdgeInsets;
}
