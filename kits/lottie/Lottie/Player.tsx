import LottieView, { type AnimationObject } from 'lottie-react-native';
import { useEffect, useRef, type ComponentRef } from 'react';
import { StyleSheet } from 'react-native';
import type { PlayerProps } from './playerProps';

export function Player({ document, loop, isPlaying }: PlayerProps) {
  const view = useRef<ComponentRef<typeof LottieView>>(null);
  const hasEnded = useRef(false);
  useEffect(() => {
    if (!isPlaying) view.current?.pause();
    else if (!hasEnded.current) view.current?.resume();
  }, [isPlaying]);
  return (
    <LottieView
      ref={view}
      source={document as AnimationObject}
      autoPlay
      loop={loop}
      onAnimationFinish={isCancelled => {
        hasEnded.current = !isCancelled;
      }}
      style={StyleSheet.absoluteFill}
    />
  );
}
