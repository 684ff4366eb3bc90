import { Alert } from 'react-native';
import type { Alerts } from './contracts/alerts';

export type * from './contracts/alerts';

export const alerts: Alerts = {
  show: ({ title, message, button = 'OK' }) =>
    new Promise(resolve => {
      const onPress = () => resolve();
      Alert.alert(title, message, [{ text: button, onPress }], { cancelable: true, onDismiss: onPress });
    }),

  choose: ({ title, message, choices }) =>
    new Promise(resolve => {
      const buttons = choices.map(({ choice, label }) => ({ text: label, onPress: () => resolve(choice) }));
      Alert.alert(title, message, buttons, { cancelable: true, onDismiss: () => resolve(null) });
    }),
};
