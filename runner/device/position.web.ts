import type { Position, PositionFailure } from './contracts/position';

export type * from './contracts/position';

export const position: Position = {
  read: () =>
    new Promise(resolve => {
      // The browser asks for permission itself.
      if (!('geolocation' in navigator)) return resolve({ ok: false, failure: { kind: 'unanswered' } });
      navigator.geolocation.getCurrentPosition(
        ({ coords: { latitude, longitude } }) => resolve({ ok: true, data: { latitude, longitude } }),
        error => resolve({ ok: false, failure: failureOf(error) }),
        { enableHighAccuracy: true, timeout: 15_000, maximumAge: 10_000 },
      );
    }),
};

const failureOf = ({ code, message }: GeolocationPositionError): PositionFailure =>
  code === GeolocationPositionError.PERMISSION_DENIED
    ? { kind: 'refused', answer: 'denied' }
    : { kind: 'failed', code, message };
