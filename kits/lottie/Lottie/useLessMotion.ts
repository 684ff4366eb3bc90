import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Whether the person asked the device for less motion. */
export function useLessMotion(): boolean {
  const [hasLess, setHasLess] = useState(false);
  useEffect(() => {
    void AccessibilityInfo.isReduceMotionEnabled().then(setHasLess);
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', setHasLess);
    return () => subscription.remove();
  }, []);
  return hasLess;
}
