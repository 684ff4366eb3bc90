/** The base64 form of the text's UTF-8 bytes. */
export const encodeBase64 = (text: string) =>
  btoa(
    encodeURIComponent(text).replace(/%(..)/g, (_, hex: string) => String.fromCharCode(parseInt(hex, 16))),
  );

/** Throws when the text isn't base64 of UTF-8. */
export const decodeBase64 = (base64: string) =>
  decodeURIComponent(
    atob(base64).replace(/[^]/g, byte => `%${byte.charCodeAt(0).toString(16).padStart(2, '0')}`),
  );
