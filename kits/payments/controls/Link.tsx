import { StyleSheet } from 'react-native';
import { hitSlopFor, Tappable } from '../../../ui/tap/Tappable';
import { Words } from './Words';

const HEIGHT = 30;

interface Props {
  readonly handlePress: () => void;
  readonly children: string;
}

export const Link = ({ handlePress, children }: Props) => (
  <Tappable
    action={async () => handlePress()}
    accessibleName={children}
    hitSlop={hitSlopFor(HEIGHT)}
    spinner={null}
    style={styles.link}
    contentStyle={styles.content}
  >
    <Words style={styles.text}>{children}</Words>
  </Tappable>
);

const styles = StyleSheet.create({
  link: { height: HEIGHT, marginBottom: 10, borderRadius: 4 },
  content: { height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 14, fontWeight: '700', textTransform: 'uppercase', color: '#808080' },
});
