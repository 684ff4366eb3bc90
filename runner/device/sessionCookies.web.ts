/*
 * Safari empties a page's storage after a week without a visit, but for the cookies that a server has set. Ours leaves
 * the token of each log-in in one, under the key that it has in the storage.
 */

const isSafe = location.protocol === 'https:';
/** A browser takes cookies of this name from nobody but the page's own server. */
const prefix = isSafe ? '__Host-' : '';
const tokenCookie = new RegExp(`^${prefix}(SESSION_TOKEN-\\w+)=([\\w.-]+)$`);

/** The tokens by their keys. */
export const readSessionCookies = () =>
  new Map(
    document.cookie.split('; ').flatMap(cookie => {
      const [, key, token] = tokenCookie.exec(cookie) ?? [];
      return key && token ? [[key, token]] : [];
    }),
  );

export function removeSessionCookie(key: string): void {
  document.cookie = `${prefix}${key}=; Path=/; Max-Age=0${isSafe ? '; Secure' : ''}`;
}
