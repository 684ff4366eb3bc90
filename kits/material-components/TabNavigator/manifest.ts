import { action, boolean, choice, color, component, group, icon, text } from '../../shared/manifest';
import { library } from '../library';

const tab = () =>
  group({
    enabled: boolean(),
    label: text({ fontFamily: '@body', fontSize: 10 }),
    icon: icon(),
    action: action(),
  });

export const TabNavigator = component(library, 'TabNavigator', {
  tab0: tab(),
  tab1: tab(),
  tab2: tab(),
  tab3: tab(),
  tab4: tab(),
  activeTab: choice('tab0', 'tab1', 'tab2', 'tab3', 'tab4'),
  activeColor: color(),
  inactiveColor: color(),
  backgroundColor: color(),
});
