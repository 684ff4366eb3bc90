/** An app on a phone has all its parts. */
export const renewApp = async (): Promise<void> => {};
