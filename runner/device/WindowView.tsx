/*
 * Reports the safe area's insets at each change and passes other props on.
 */
import { SafeAreaListener } from 'react-native-safe-area-context';
import type { WindowView as Contract } from './contracts/windowView';

export const WindowView: Contract = ({ onInsets, ...view }) => (
  <SafeAreaListener {...view} onChange={({ insets }) => onInsets(insets)} />
);
