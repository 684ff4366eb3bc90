import { I18nManager } from 'react-native';
import { expo } from '../app.json';
import { initTimings } from '../runner/data/pure/stepTimes';

console.log('Runner version from the package manifest:', expo.version);

if (__DEV__) initTimings();

// The screens are drawn from left to right, whatever the device's language is.
try {
  I18nManager.allowRTL(false);
  I18nManager.forceRTL(false);
} catch (error) {
  console.error('Error on disable RTL mirroring', error);
}
