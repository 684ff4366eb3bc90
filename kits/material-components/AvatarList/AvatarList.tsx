import { StyleSheet, Text } from 'react-native';
import { Picture } from '../../../ui/pictures/Picture';
import { Tappable } from '../../../ui/tap/Tappable';
import type { PropsOf } from '../../shared/manifest';
import { ListFrame } from '../list/ListFrame';
import { HorizontalList } from '../list/HorizontalList';
import type { AvatarList as declaration } from './manifest';

export function AvatarList(props: PropsOf<typeof declaration>) {
  return (
    <ListFrame {...props}>
      {items => (
        <HorizontalList
          items={items}
          itemWidth={72}
          spacing={12}
          renderItem={({ image, name, onPress }) => (
            <Tappable action={onPress} contentStyle={styles.person}>
              <Picture source={image} style={styles.picture} />
              <Text numberOfLines={2} style={props.styles?.name}>
                {name}
              </Text>
            </Tappable>
          )}
        />
      )}
    </ListFrame>
  );
}

const styles = StyleSheet.create({
  person: { width: 72, alignItems: 'center', gap: 8 },
  picture: { width: 64, height: 64, borderRadius: 32 },
});
