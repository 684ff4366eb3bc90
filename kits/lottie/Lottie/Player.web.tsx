import lottie, { type AnimationItem } from 'lottie-web/build/player/lottie_light';
import { useEffect, useRef } from 'react';
import type { PlayerProps } from './playerProps';

export function Player({ document, loop, isPlaying }: PlayerProps) {
  const place = useRef<HTMLDivElement>(null);
  const animation = useRef<AnimationItem>(null);

  useEffect(() => {
    // The player writes into the document it is given.
    const animationData = structuredClone(document);
    const player = lottie.loadAnimation({ container: place.current!, animationData, loop, autoplay: false });
    animation.current = player;
    return () => player.destroy();
  }, [document, loop]);

  useEffect(() => {
    if (isPlaying) animation.current?.play();
    else animation.current?.pause();
  }, [document, loop, isPlaying]);

  return <div ref={place} style={{ position: 'absolute', inset: 0 }} />;
}
