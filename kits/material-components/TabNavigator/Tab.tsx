import { useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '../../../ui/icons/Icon';
import { pressedLook } from '../../../ui/tap/pressedLook';
import { useLasting } from '../../../ui/tap/useLasting';
import type { PropsOf } from '../../shared/manifest';
import type { TabNavigator as declaration } from './manifest';

interface Props {
  readonly tab: NonNullable<PropsOf<typeof declaration>['tab0']>;
  readonly isActive: boolean;
  readonly color: string;
  readonly font: string;
  readonly showsBusy: boolean;
}

export function Tab({ tab, isActive, color, font, showsBusy }: Props) {
  const { label, icon, action, styles: textStyles } = tab;
  const [running, setRunning] = useState(0);
  const isWaiting = useLasting(running > 0) && showsBusy;

  // Every press counts: a member who changes their mind gets the tab pressed last.
  const press = async () => {
    if (!action) return;
    setRunning(count => count + 1);
    try {
      await action();
    } finally {
      setRunning(count => count - 1);
    }
  };

  return (
    <Pressable
      role="tab"
      aria-label={label}
      aria-selected={isActive}
      aria-busy={running > 0}
      onPress={press}
      style={({ pressed }) => [styles.tab, pressed && pressedLook]}
    >
      <View style={styles.icon}>
        {isWaiting ? (
          <ActivityIndicator size="small" color={color} />
        ) : (
          icon && <Icon name={icon} color={color} />
        )}
      </View>
      <Text
        numberOfLines={1}
        style={[
          styles.label,
          textStyles ? textStyles.label : { fontSize: 11, lineHeight: 14, fontFamily: font },
          { color },
        ]}
      >
        {label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, minWidth: 60, maxWidth: 168, alignItems: 'center', justifyContent: 'center', gap: 2 },
  icon: { height: 24, justifyContent: 'center' },
  label: { fontWeight: '500' },
});
