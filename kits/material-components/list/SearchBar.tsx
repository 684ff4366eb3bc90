import { StyleSheet, Text, TextInput, View } from 'react-native';
import { Icon } from '../../../ui/icons/Icon';
import type { GroupOf } from '../../shared/manifest';
import type { searchBar } from './manifest';

interface Props extends GroupOf<typeof searchBar> {
  readonly query: string;
  readonly onFilterElement: (text: string) => void;
  readonly notFound: boolean;
}

export function SearchBar(props: Props) {
  const { placeholderText = 'Search...', notFoundText = 'No Results', hasIcon, icon = 'search' } = props;
  return (
    <View style={styles.place}>
      <View
        style={[
          styles.field,
          { backgroundColor: props.backgroundColor ?? '#F5F5F5', borderRadius: props.rounding ?? 20 },
          props.hasBorder && {
            borderWidth: props.borderSize ?? 1,
            borderColor: props.borderColor ?? '#E0E0E0',
          },
        ]}
      >
        {hasIcon && <Icon name={icon} size={20} color={props.iconColor ?? '#9e9e9e'} />}
        <TextInput
          aria-label={placeholderText}
          placeholder={placeholderText}
          placeholderTextColor={props.placeholderTextColor ?? '#757575'}
          value={props.query}
          onChangeText={props.onFilterElement}
          style={[styles.input, props.styles?.placeholderText, { color: props.inputTextColor ?? '#424242' }]}
        />
      </View>
      {props.notFound && <Text style={props.styles?.notFoundText}>{notFoundText}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { paddingHorizontal: 16, paddingVertical: 8, gap: 16 },
  field: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  input: { flex: 1, height: '100%' },
});
