import { StyleSheet, Text, View } from 'react-native';
import { Picture } from '../../../ui/pictures/Picture';
import { fittingSize } from './fittingSize';
import type { AppBarProps } from './manifest';

/** The title or the logo, clear of the icons. */
export function BarTitle(props: AppBarProps) {
  const { title = {}, color = '#fff', _fonts, _screenWidth } = props;
  const margins = marginsOf(props);
  const place = [styles.title, margins, title.align === 'center' && styles.centred];

  if (title.titleType === 'logo') {
    const share = `${title.logoSize ?? 50}%` as const;
    return (
      <View style={place}>
        <Picture
          source={title.logoImage}
          resizeMode="contain"
          style={[styles.logo, { width: share, height: share }]}
        />
      </View>
    );
  }

  if (!title.text) return null;
  const style = title.styles ? title.styles.text : { fontFamily: _fonts.heading };
  const room = _screenWidth - margins.marginLeft - margins.marginRight;
  const fontSize = fittingSize(title.text, style?.fontSize ?? 20, room);
  return (
    <View style={place}>
      <Text role="heading" numberOfLines={1} style={[styles.text, { color }, style, { fontSize }]}>
        {title.text}
      </Text>
    </View>
  );
}

function marginsOf({ title = {}, leftIcon = {}, rightIcon1 = {}, rightIcon2 = {} }: AppBarProps) {
  const hasBoth = rightIcon1.enabled && rightIcon2.enabled;
  const hasAny = leftIcon.enabled || rightIcon1.enabled || rightIcon2.enabled;
  const marginRight = hasBoth ? 100 : hasAny ? 72 : 12;
  const marginLeft = leftIcon.enabled ? 72 : 12;
  return { marginLeft: title.align === 'center' ? marginRight : marginLeft, marginRight };
}

const styles = StyleSheet.create({
  title: { flex: 1, height: '100%', justifyContent: 'center', alignItems: 'flex-start' },
  centred: { alignItems: 'center' },
  text: { fontWeight: '500' },
  logo: { maxWidth: 150 },
});
