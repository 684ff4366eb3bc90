import { AppRegistry } from 'react-native';
import { registerRootComponent } from 'expo';
import { App } from './app/App';

AppRegistry.registerComponent('TavrenApp', () => App);
// Expo's own host starts the component named "main". In development, /?kits shows the component kits instead.
if (__DEV__ && globalThis.location?.search === '?kits') {
  void import('./kits/examples/Examples').then(({ Examples }) => registerRootComponent(Examples));
} else {
  registerRootComponent(App);
}
