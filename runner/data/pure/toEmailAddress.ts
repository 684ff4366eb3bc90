/** The address that is meant: keyboards leave a blank behind one that they suggest, or write it in full width. */
export const toEmailAddress = (text: string): string => text.normalize('NFKC').replace(/\s/g, '');
