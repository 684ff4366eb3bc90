/** The server that the browser has the app from. */
export const serverAddress = globalThis.location?.origin ?? 'http://127.0.0.1:4000';
