/*
 * Lays the example groups out as white sheets on a grey page that scrolls. The sheets wrap like
 * words: a window 1300 wide holds three of 390 with two gaps of 24, 1218 in all, while one
 * narrower than 500 gets a single column as wide as itself.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Animations } from './Animations';
import { Bars } from './Bars';
import { Buttons } from './Buttons';
import { Charts } from './Charts';
import { Codes } from './Codes';
import { Cards, Lists } from './Lists';
import { Payments } from './Payments';
import { PictureLists, Sliders } from './Pictures';
import { usePhoneWidth } from './runnerProps';
import { Scanner } from './Scanner';
import { EdgeCases } from './EdgeCases';

/** Every kit component as members see it, a phone wide; in a wide window beside one another. */
export const Examples = () => (
  <ScrollView contentContainerStyle={styles.page}>
    {[
      Bars,
      Buttons,
      Sliders,
      PictureLists,
      Lists,
      Cards,
      Codes,
      Scanner,
      Charts,
      Animations,
      Payments,
      EdgeCases,
    ].map((Group, index) => (
      <Sheet key={index}>
        <Group />
      </Sheet>
    ))}
  </ScrollView>
);

/**
 * Reads the width itself, so a resized window draws it anew. What sticks out is clipped and can't
 * run into the next sheet.
 */
const Sheet = ({ children }: { readonly children: ReactNode }) => (
  <View style={[styles.sheet, { width: usePhoneWidth() }]}>{children}</View>
);

const styles = StyleSheet.create({
  page: { flexDirection: 'row', flexWrap: 'wrap', gap: 24, backgroundColor: '#e8e8e8' },
  sheet: { gap: 24, paddingVertical: 24, backgroundColor: '#ffffff', overflow: 'hidden' },
});
