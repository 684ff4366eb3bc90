const forEveryPage = 'allow-scripts allow-forms allow-popups';

/**
 * What a framed page may do. One of the app's own host would otherwise reach the app, and the session with it;
 * others keep their own storage, and the windows that they open are ordinary ones.
 */
export function getSandbox(address: string, ownHost: string): string {
  return isElsewhere(address, ownHost)
    ? `${forEveryPage} allow-same-origin allow-popups-to-escape-sandbox`
    : forEveryPage;
}

function isElsewhere(address: string, ownHost: string): boolean {
  try {
    return new URL(address).host !== ownHost;
  } catch {
    return false;
  }
}
