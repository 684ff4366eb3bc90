import { BusySpinner } from '../../ui/tap/BusySpinner';
import { StyleSheet, View } from 'react-native';
import { useScreenActivity } from '../context/screenActivity';

/** What waits while the rest of its page has its data. As long as all of it waits, the page itself says so. */
export const WaitingSign = () =>
  !useScreenActivity().pageWaits && (
    <View style={styles.room}>
      <BusySpinner />
    </View>
  );

const styles = StyleSheet.create({ room: { height: 40 } });
