/**
 * The server may have a newer app by now, and no longer the parts of the one that is open: then it opens the newer one.
 * Not while a text is typed or a tap is under way, which would be lost.
 */
export async function renewApp(): Promise<void> {
  const own = document.querySelector<HTMLScriptElement>('script[src*="/index-"]');
  if (!own) return;
  const answer = await fetch(own.src, { method: 'HEAD', cache: 'no-store' }).catch(() => null);
  if (answer?.status === 404 && !isInUse()) location.reload();
}

const isInUse = () =>
  document.querySelector('[aria-busy=true]') !== null ||
  [...document.querySelectorAll<HTMLInputElement>('input, textarea')].some(({ value }) => value !== '');
