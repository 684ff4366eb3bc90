/*
 * Forwards Android's hardware back presses; without a browser history, there is nothing to follow.
 */
import { BackHandler } from 'react-native';
import type { BackButton } from './contracts/backButton';

export const backButton: BackButton = {
  follow() {},

  onPress(listener) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
    return () => subscription.remove();
  },
};
