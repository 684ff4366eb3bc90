import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '../../../ui/icons/Icon';
import { Picture } from '../../../ui/pictures/Picture';
import { Tappable } from '../../../ui/tap/Tappable';
import type { SimpleListProps, SimpleListRow } from './manifest';

interface Props {
  readonly item: SimpleListRow;
  readonly divider: SimpleListProps['dividerType'];
  readonly dividerColor: string | undefined;
}

export function Row({ item, divider, dividerColor = '#e0e0e0' }: Props) {
  const { firstLine, secondLine, leftSection, rightSection, onPress } = item;
  const hasLeft = leftSection?.enabled;
  return (
    <View>
      <Tappable action={onPress} contentStyle={styles.row}>
        {hasLeft && <Left section={leftSection} />}
        <View style={styles.lines}>
          <Text numberOfLines={firstLine?.titleLineNum ?? 1} style={firstLine?.styles?.text}>
            {firstLine?.text}
          </Text>
          {secondLine?.enabled && (
            <Text numberOfLines={secondLine?.subtitleLineNum ?? 1} style={secondLine?.styles?.text}>
              {secondLine?.text}
            </Text>
          )}
        </View>
        {rightSection?.enabled && rightSection?.icon && (
          <Icon name={rightSection.icon} size={18} color={rightSection.iconColor ?? '#9e9e9e'} />
        )}
      </Tappable>
      {divider !== 'none' && (
        <View
          style={[
            styles.divider,
            { backgroundColor: dividerColor },
            divider === 'inset' && { marginLeft: hasLeft ? TEXT_AFTER_PICTURE : SIDE },
          ]}
        />
      )}
    </View>
  );
}

function Left({ section }: { readonly section: SimpleListRow['leftSection'] }) {
  if (section?.type !== 'icon') {
    return (
      <Picture
        source={section?.image}
        style={[styles.picture, section?.type === 'avatar' && styles.avatar]}
      />
    );
  }
  return (
    <View style={styles.icon}>
      {section.icon && <Icon name={section.icon} color={section.iconColor ?? '#cccccc'} />}
    </View>
  );
}

const SIDE = 16;
const PICTURE = 56;
const TEXT_AFTER_PICTURE = SIDE + PICTURE + SIDE;

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SIDE,
    paddingHorizontal: SIDE,
    paddingVertical: 12,
  },
  lines: { flex: 1, gap: 4 },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 4 },
  avatar: { borderRadius: PICTURE / 2 },
  icon: { width: PICTURE, alignItems: 'center' },
  divider: { height: StyleSheet.hairlineWidth },
});
