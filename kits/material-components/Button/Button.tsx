import { StyleSheet, Text, type ViewStyle } from 'react-native';
import { Icon } from '../../../ui/icons/Icon';
import { hitSlopFor, Tappable } from '../../../ui/tap/Tappable';
import type { PropsOf } from '../../shared/manifest';
import type { Button as declaration } from './manifest';

const sidePadding = { small: 8, medium: 16, large: 24 };

export function Button({
  text = '',
  type = 'contained',
  primaryColor = '#222222',
  contrastColor = '#ffffff',
  icon,
  upperCase = false,
  shadow = false,
  borderRadius = 4,
  sizing = 'medium',
  accessibleName,
  action,
  usable = true,
  styles: textStyles,
  _height,
}: PropsOf<typeof declaration>) {
  const ground = usable ? primaryColor : '#e0e0e0';
  const color = !usable ? '#616161' : type === 'contained' ? contrastColor : primaryColor;
  const looks: Record<typeof type, ViewStyle> = {
    contained: { backgroundColor: ground, ...(shadow && usable && raised) },
    outlined: { borderWidth: 1, borderColor: ground },
    text: {},
  };
  // Two lines fit the lowest buttons.
  const lineHeight = Math.round((textStyles?.text?.fontSize ?? 14) * 1.2);
  return (
    <Tappable
      action={action}
      accessibleName={accessibleName}
      isUsable={usable}
      style={[styles.button, looks[type], { borderRadius, paddingHorizontal: sidePadding[sizing] }]}
      contentStyle={styles.content}
      hitSlop={hitSlopFor(_height)}
      spinner={{ place: 'instead', color }}
    >
      {icon && <Icon name={icon} size={20} color={color} />}
      <Text style={[styles.text, textStyles?.text, { color, lineHeight }]}>
        {upperCase ? text.toUpperCase() : text}
      </Text>
    </Tappable>
  );
}

const raised: ViewStyle = { boxShadow: '0px 1px 2px rgba(0, 0, 0, 0.12)' };

const styles = StyleSheet.create({
  button: { flexGrow: 1, minHeight: 32, justifyContent: 'center' },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  text: { flexShrink: 1, minWidth: 0, textAlign: 'center', letterSpacing: 0.4 },
});
