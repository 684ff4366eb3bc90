import { Pressable } from 'react-native';
import { Glyph } from '../../shared/icons/Glyph';
import type { IconName } from '../../shared/manifest';
import { Reach, reachOf } from '../../shared/Tappable';
import type { ImageSliderProps } from './manifest';

interface Props {
  readonly look: NonNullable<ImageSliderProps['arrows']>;
  readonly icon: IconName;
  readonly accessibleName: string;
  /** Absent: there is nothing further this way. */
  readonly onPress: (() => void) | undefined;
}

export function Arrow({ look, icon, accessibleName, onPress }: Props) {
  const { iconSize = 24, iconColor = '#7f7d7c', enableBackground, enableBorder, borderSize = 3 } = look;
  const hasBorder = enableBackground && enableBorder;
  const side = hasBorder ? iconSize + borderSize : iconSize;
  return (
    <Pressable
      role="button"
      aria-label={accessibleName}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [
        { width: side, height: side, alignItems: 'center', justifyContent: 'center' },
        enableBackground && {
          backgroundColor: look.backgroundColor ?? '#000000',
          borderRadius: look.backgroundRounding ?? 10,
        },
        hasBorder && { borderWidth: borderSize, borderColor: look.borderColor ?? '#FFFFFF' },
        { opacity: !onPress ? 0.5 : pressed ? 0.6 : 1 },
      ]}
    >
      <Reach by={reachOf(side)} />
      <Glyph name={icon} size={iconSize} color={iconColor} />
    </Pressable>
  );
}
