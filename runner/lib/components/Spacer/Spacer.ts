/** Takes up room and shows nothing. */
export const Spacer = () => null;
