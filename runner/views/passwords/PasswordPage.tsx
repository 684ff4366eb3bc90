import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StatusBar, StyleSheet, Text } from 'react-native';
import { textStyles } from '../../branding/styles';
import { useLayoutGuides } from '../../context/layoutGuides';
import { useAppContext } from '../../context/appContext';

interface Props {
  readonly heading: string;
  /** The paragraph below the heading. */
  readonly text: ReactNode;
  readonly children: ReactNode;
}

export function PasswordPage({ heading, text, children }: Props) {
  const { top, bottom } = useLayoutGuides();
  const isWeb = useAppContext().getApp().primaryPlatform === 'web';
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.page}>
      <StatusBar barStyle="dark-content" />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[
          styles.column,
          isWeb ? styles.centred : { paddingTop: top + 32 },
          { paddingBottom: bottom + 16 },
        ]}
      >
        <Text role="heading" style={styles.heading}>
          {heading}
        </Text>
        <Text style={styles.text}>{text}</Text>
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  column: { flexGrow: 1, width: '100%', maxWidth: 512, alignSelf: 'center', paddingHorizontal: 16 },
  centred: { justifyContent: 'center' },
  heading: { ...textStyles({ fontSize: 24, fontWeight: '600', color: '#222222' }), marginBottom: 8 },
  text: { ...textStyles({ fontSize: 15, color: '#444444' }), lineHeight: 23, marginBottom: 32 },
});
