import { useEffect, useEffectEvent, useRef } from 'react';
import type { CameraProps } from './cameraProps';
import { watchCamera } from './watchCamera';

/** What the camera sees, as long as this is drawn; the browser asks for the permission. */
export function Camera({ onSight, onFail }: CameraProps) {
  const place = useRef<HTMLVideoElement>(null);
  const see = useEffectEvent(onSight);
  const fail = useEffectEvent(onFail);

  useEffect(() => {
    const watching = new AbortController();
    watchCamera(place.current!, text => see(text), watching.signal).catch((error: unknown) => {
      if (watching.signal.aborted) return;
      fail(error instanceof DOMException && error.name === 'NotAllowedError' ? 'refused' : 'unavailable');
    });
    return () => watching.abort();
  }, []);

  return (
    <video
      ref={place}
      muted
      playsInline
      aria-hidden
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
    />
  );
}
