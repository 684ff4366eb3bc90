/*
 * Draws one arrow of the slider as a Tappable around an icon. Without an action it stays in place
 * at half opacity, so the arrow on the other side doesn't move. Without an icon name the box is
 * still drawn, only empty.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '../../../ui/icons/Icon';
import type { IconName } from '../../../ui/icons/iconProps';
import { hitSlopFor, Tappable } from '../../../ui/tap/Tappable';
import type { Tap } from '../../../ui/tap/useSingleRun';
import type { ImageSliderProps } from './manifest';

interface Props {
  readonly look: NonNullable<ImageSliderProps['arrows']>;
  readonly icon: IconName | undefined;
  readonly accessibleName: string;
  /** Absent: there is nothing further this way. */
  readonly action: Tap | undefined;
}

export function Arrow({ look, icon, accessibleName, action }: Props) {
  const { iconSize = 24, iconColor = '#7f7d7c', enableBackground, enableBorder, borderSize = 0 } = look;
  // A border needs the background too; enableBorder alone changes nothing.
  const hasBorder = enableBackground && enableBorder;
  // An icon of 24 with a border of 2 gives a box of 26; without a border the box is as large as
  // the icon. hitSlopFor gets this side, not the icon's size.
  const side = hasBorder ? iconSize + borderSize : iconSize;
  return (
    <Tappable
      action={action}
      accessibleName={accessibleName}
      style={[
        styles.arrow,
        { width: side, height: side },
        enableBackground && { backgroundColor: look.backgroundColor, borderRadius: look.backgroundRounding },
        hasBorder && { borderWidth: borderSize, borderColor: look.borderColor },
        !action && styles.atEnd,
      ]}
      hitSlop={hitSlopFor(side)}
      spinner={{ place: 'instead', color: iconColor }}
    >
      {icon && <Icon name={icon} size={iconSize} color={iconColor} />}
    </Tappable>
  );
}

const styles = StyleSheet.create({
  arrow: { alignItems: 'center', justifyContent: 'center' },
  atEnd: { opacity: 0.5 },
});
