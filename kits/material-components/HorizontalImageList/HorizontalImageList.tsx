import { StyleSheet, Text, View } from 'react-native';
import { Picture } from '../../../ui/pictures/Picture';
import { Tappable } from '../../../ui/tap/Tappable';
import { cardLook } from '../cardLook';
import { ListFrame } from '../list/ListFrame';
import { HorizontalList } from '../list/HorizontalList';
import { withLineHeight } from '../withLineHeight';
import type { HorizontalImageListProps } from './manifest';

/** Pictures in a row that scrolls sideways, each with up to two lines under it. */
export function HorizontalImageList({
  imageList,
  imageChild = {},
  imageSpacing = 16,
  bottomBarStyle = {},
  ...props
}: HorizontalImageListProps) {
  const { imageSize = 280, imageRounding = 6, shadow } = imageChild;
  const bar = bottomBarStyle.enabled
    ? {
        background: bottomBarStyle.bbBackground,
        backgroundColor: bottomBarStyle.bbBackgroundColor,
        border: bottomBarStyle.bbBorder,
        borderColor: bottomBarStyle.bbBorderColor,
        shadow: shadow || bottomBarStyle.bbShadow,
      }
    : { background: false, shadow };
  return (
    <ListFrame {...props} items={imageList}>
      {items => (
        <HorizontalList
          items={items}
          itemWidth={imageSize}
          spacing={imageSpacing}
          renderItem={({ image, bottomBarText: words, clickActions }) => (
            <Tappable
              action={clickActions}
              accessibleName={[words?.bbTitle, words?.bbSubtitle].filter(Boolean).join(' ')}
              style={[cardLook({ ...bar, rounding: imageRounding }), styles.card, { width: imageSize }]}
            >
              <Picture
                source={image}
                delivery={{ w: imageSize, h: imageSize, fit: 'crop' }}
                style={{ width: '100%', height: imageSize }}
              />
              {words?.enabled && (
                <View style={[styles.words, words?.bbSubtitlePos === 'row' && styles.inRow]}>
                  <Text numberOfLines={1} style={words?.styles?.bbTitle}>
                    {words?.bbTitle}
                  </Text>
                  <Text numberOfLines={2} style={withLineHeight(words?.styles?.bbSubtitle)}>
                    {words?.bbSubtitle}
                  </Text>
                </View>
              )}
            </Tappable>
          )}
        />
      )}
    </ListFrame>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, overflow: 'hidden' },
  words: { gap: 4, paddingHorizontal: 16, paddingVertical: 12 },
  inRow: { flexDirection: 'row', justifyContent: 'space-between' },
});
