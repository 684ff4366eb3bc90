/** Throws for an address that would run as code or show a page made up by it, however it is spelled. */
export function rejectScriptAddress(address: string): void {
  // Browsers skip blanks and control characters within a scheme.
  const scheme = address.replace(/[^!-~]/g, '').toLowerCase();
  if (/^(javascript|vbscript|data):/.test(scheme)) throw new Error('This kind of address is not opened');
}
