/** Browsers bring the data of every language themselves. */
export function loadLocaleData(_locale: string): void {}
