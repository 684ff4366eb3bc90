import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '../../../../ui/icons/Icon';
import type { IconName } from '../../../../ui/icons/iconProps';
import { Tappable } from '../../../../ui/tap/Tappable';
import type { Tap } from '../../../../ui/tap/useSingleRun';
import type { ResolvedTextStyle } from '../../../definition/kit';
import type { Slot } from './post';
import { useToggle } from './useToggle';

interface Props {
  readonly icon: string | undefined;
  readonly color: string | undefined;
  readonly action: Tap | undefined;
  readonly isOn?: boolean;
  readonly label?: string | undefined;
  readonly labelStyle?: ResolvedTextStyle | undefined;
}

/** An icon of a post, with its label beside it. Without an icon there is nothing to press. */
export function IconButton({ icon, color = '#353535', action, isOn, label, labelStyle }: Props) {
  if (!icon) return null;
  const name = icon.replaceAll('_', '-');
  return (
    <Tappable
      action={action}
      accessibleName={label || name.replaceAll('-', ' ')}
      {...(isOn !== undefined && { isOn })}
      spinner={null}
      contentStyle={[styles.button, !label && styles.alone]}
    >
      <Icon name={name as IconName} size={24} color={color} />
      {label ? (
        <Text style={labelStyle} numberOfLines={1}>
          {label}
        </Text>
      ) : null}
    </Tappable>
  );
}

interface SlotProps extends Pick<Props, 'label' | 'labelStyle'> {
  readonly slot: Slot;
}

/** A button of the bar: it runs its actions, or it switches something on and off. */
export const SlotButton = ({ slot, ...label }: SlotProps) =>
  slot.isToggle ? (
    <ToggleButton slot={slot} {...label} />
  ) : (
    <IconButton icon={slot.icon} color={slot.color} action={slot.action} {...label} />
  );

function ToggleButton({ slot, ...label }: SlotProps) {
  const [isOn, toggle] = useToggle(slot.input);
  const { icon, color } = isOn ? slot.on : slot.off;
  const press = async () => {
    const { action } = toggle() ? slot.on : slot.off;
    void action?.();
  };
  return <IconButton icon={icon} color={color} action={press} isOn={isOn} {...label} />;
}

/** Takes the place of a button that isn't there, so that the bar keeps its height. */
export const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  button: { minWidth: 44, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 5 },
  alone: { justifyContent: 'center' },
  gap: { flex: 1, minHeight: 44 },
});
