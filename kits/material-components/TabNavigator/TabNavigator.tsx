import { StyleSheet, View } from 'react-native';
import type { PropsOf } from '../../shared/manifest';
import type { TabNavigator as declaration } from './manifest';
import { Tab } from './Tab';

type Props = PropsOf<typeof declaration>;

const home = { label: 'Home', icon: 'home' } as const;

/** The bar at the bottom of a screen; its background goes on below it. The screen says which tab is active. */
export function TabNavigator({ tab0 = home, backgroundColor, activeTab, ...props }: Props) {
  const others = (['tab1', 'tab2', 'tab3', 'tab4'] as const).flatMap(slot => {
    const tab = props[slot];
    return tab?.enabled ? [{ slot, tab }] : [];
  });
  const { activeColor = '#222222', inactiveColor = '#bbbbbb', getFlags, _fonts } = props;
  return (
    <View role="navigation">
      <View role="tablist" style={[styles.bar, { backgroundColor }]}>
        {[{ slot: 'tab0', tab: tab0 }, ...others].map(({ slot, tab }) => (
          <Tab
            key={slot}
            tab={tab}
            isActive={slot === activeTab}
            color={slot === activeTab ? activeColor : inactiveColor}
            font={_fonts.body}
            showsBusy={Boolean(getFlags().hasUpdatedLoadingStates)}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: 156,
    paddingBottom: 100,
    marginBottom: -100,
    flexDirection: 'row',
    justifyContent: 'center',
  },
});
