/**
 * A text as it is compared with others: without regard to case, and so that "<" goes by whole characters. By
 * itself it compares halves of the rare ones, and would put 𠮷 before ｶ.
 */
export const toComparable = (text: string): string =>
  text.toLowerCase().replace(/[\ud800-\uffff]/g, unit => {
    const code = unit.charCodeAt(0);
    return String.fromCharCode(code < 0xe000 ? code + 0x2000 : code - 0x800);
  });

/** Whether one text holds the other, without regard to case. Half a character is held by none. */
export const holdsText = (text: string, part: string): boolean =>
  text.toLowerCase().includes(part.toLowerCase()) && !/^[\udc00-\udfff]|[\ud800-\udbff]$/.test(part);
