import LottieView, { type AnimationObject } from 'lottie-react-native';
import { useEffect, useRef, type ComponentRef } from 'react';
import { StyleSheet } from 'react-native';
import type { PlayerProps } from './playerProps';
import { restingProgress } from './restingProgress';

export function Player({ document, loop, isPlaying, isStill }: PlayerProps) {
  const view = useRef<ComponentRef<typeof LottieView>>(null);
  const hasEnded = useRef(false);
  useEffect(() => {
    if (isStill) return;
    if (!isPlaying) view.current?.pause();
    else if (!hasEnded.current) view.current?.resume();
  }, [isPlaying, isStill]);
  return (
    <LottieView
      // Once it plays, the view heeds no other progress.
      key={isStill ? 'still' : 'playing'}
      ref={view}
      source={document as AnimationObject}
      autoPlay={!isStill}
      progress={isStill ? restingProgress(document) : 0}
      loop={loop}
      onAnimationFinish={isCancelled => {
        hasEnded.current = !isCancelled;
      }}
      style={StyleSheet.absoluteFill}
    />
  );
}
