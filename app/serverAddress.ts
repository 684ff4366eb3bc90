/** The server on this machine, as `npm start` starts it. */
export const serverAddress = 'http://127.0.0.1:4000';
