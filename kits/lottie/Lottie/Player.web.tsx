import lottie, { type AnimationItem } from 'lottie-web/build/player/lottie_light';
import { useEffect, useRef } from 'react';
import type { PlayerProps } from './playerProps';
import { restingProgress } from './restingProgress';

export function Player({ document, loop, isPlaying, isStill }: PlayerProps) {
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
    const player = animation.current!;
    if (isStill) player.goToAndStop(restingProgress(document) * player.totalFrames, true);
    else if (isPlaying) player.play();
    else player.pause();
  }, [document, loop, isPlaying, isStill]);

  return <div ref={place} style={{ position: 'absolute', inset: 0 }} />;
}
