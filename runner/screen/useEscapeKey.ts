/** A phone has no such key. */
export function useEscapeKey(_isPopUpOnTop: boolean): void {}
