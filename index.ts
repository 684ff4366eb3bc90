import { AppRegistry } from 'react-native';
import { registerRootComponent } from 'expo';
import { App } from './app/App';

AppRegistry.registerComponent('TavrenApp', () => App);

const asked = globalThis.location?.search ?? '';

// Expo's own host starts the component named "main". In development, two pages show examples instead: /?kits the
// component kits, /?objects what else the runner can draw.
if (__DEV__ && asked.startsWith('?kits')) {
  void import('./kits/examples/Examples').then(({ Examples }) => registerRootComponent(Examples));
} else if (__DEV__ && asked.startsWith('?objects')) {
  void import('./runner/examples/Objects').then(({ Objects }) => registerRootComponent(Objects));
} else {
  registerRootComponent(App);
}
