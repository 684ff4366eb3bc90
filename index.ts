import { AppRegistry } from 'react-native';
import { registerRootComponent } from 'expo';
import { App } from './app/App';

AppRegistry.registerComponent('TavrenApp', () => App);
// Expo's own host starts the component named "main".
registerRootComponent(App);
