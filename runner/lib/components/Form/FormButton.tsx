import { StyleSheet, Text, View } from 'react-native';
import { BusySpinner } from '../../../../ui/tap/BusySpinner';
import { normalizeAttributes } from '../../../branding/normalizeAttributes';
import { borderStyles, shadowStyles, textStyles } from '../../../branding/styles';
import { useRunnerContext } from '../../../context/runnerContext';
import type { FormButtonAttributes } from '../../../definition/object';

type Look = FormButtonAttributes &
  Required<Pick<FormButtonAttributes, 'backgroundColor' | 'color' | 'fontSize' | 'padding'>>;

const common = { borderColor: '#999', borderRadius: 4, fontSize: 14, fontFamily: '@body', padding: 10 };

const looks: Readonly<Record<'submit' | 'secondary', Look>> = {
  submit: { ...common, backgroundColor: '#6200ee', color: '#fff', borderWidth: 0, fontWeight: 400 },
  secondary: {
    ...common,
    backgroundColor: '@background',
    color: '@text',
    borderWidth: 1,
    fontWeight: '500',
  },
};

interface Props {
  readonly kind: keyof typeof looks;
  readonly attributes: FormButtonAttributes;
  readonly isBusy: boolean;
}

/** The face of a form's button; who places it says what a tap does. */
export function FormButton({ kind, attributes, isBusy }: Props) {
  const { branding } = useRunnerContext().getApp();
  const look: Look = normalizeAttributes({ ...looks[kind], ...attributes }, branding);
  const { backgroundColor, fontSize, padding } = look;
  const minHeight = Math.max(44, fontSize * 1.4 + 2 * padding);
  return (
    <View style={[styles.box, borderStyles(look), shadowStyles(look), { backgroundColor, minHeight }]}>
      <Text style={[textStyles(look), styles.text, isBusy && styles.hidden]}>{look.text}</Text>
      {isBusy && <BusySpinner color={look.color} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  text: { textAlign: 'center' },
  hidden: { opacity: 0 },
});
