import * as Location from 'expo-location';
import type { Position, PositionFailure } from './contracts/position';

export type * from './contracts/position';

const timeLimit = 15_000;
const oldestKept = 10_000;
const unavailable = 2;
const timedOut = 3;

export const position: Position = {
  async read() {
    try {
      const refusal = await askPermission();
      if (refusal) return { ok: false, failure: refusal };
      const place =
        (await Location.getLastKnownPositionAsync({ maxAge: oldestKept })) ?? (await currentPlace());
      if (!place) return failed(timedOut, 'Location request timed out');
      const { latitude, longitude } = place.coords;
      return { ok: true, data: { latitude, longitude } };
    } catch (error) {
      return failed(unavailable, error instanceof Error ? error.message : String(error));
    }
  },
};

async function askPermission(): Promise<PositionFailure | null> {
  const { granted, canAskAgain } = await Location.requestForegroundPermissionsAsync();
  if (!granted) return canAskAgain ? { kind: 'refused', answer: 'denied' } : { kind: 'unanswered' };
  return (await Location.hasServicesEnabledAsync()) ? null : { kind: 'refused', answer: 'disabled' };
}

const currentPlace = () =>
  Promise.race([
    Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.High }),
    new Promise<null>(resolve => setTimeout(resolve, timeLimit, null)),
  ]);

const failed = (code: number, message: string) =>
  ({ ok: false, failure: { kind: 'failed', code, message } }) as const;
