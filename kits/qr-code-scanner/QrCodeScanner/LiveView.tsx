import { StyleSheet, Text, View } from 'react-native';
import type { KitAction } from '../../../runner/definition/kit';
import { BusySpinner } from '../../../ui/tap/BusySpinner';
import { useLasting } from '../../../ui/tap/useLasting';
import { Camera } from './Camera';
import type { CameraFailure } from './cameraProps';
import { useSights } from './useSights';

interface Props {
  readonly report: KitAction;
  readonly onFail: (failure: CameraFailure) => void;
  readonly font: string;
}

/** What the camera sees, and a frame to hold the code in. */
export function LiveView({ report, onFail, font }: Props) {
  const { isReporting, onSight } = useSights(report);
  const isBusy = useLasting(isReporting);
  return (
    <>
      <Camera onSight={onSight} onFail={onFail} />
      <View style={[StyleSheet.absoluteFill, styles.over]}>
        <View style={styles.frame}>
          <View style={[styles.corner, styles.topLeft]} />
          <View style={[styles.corner, styles.topRight]} />
          <View style={[styles.corner, styles.bottomLeft]} />
          <View style={[styles.corner, styles.bottomRight]} />
          {isBusy && <BusySpinner onDisc />}
        </View>
        <Text style={[styles.hint, { fontFamily: font }]}>QRコードを枠の中に映してください</Text>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  over: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    pointerEvents: 'none',
  },
  // Its shadow dims what lies around it.
  frame: { width: 216, height: 216, borderRadius: 16, boxShadow: '0px 0px 0px 400px rgba(0, 0, 0, 0.55)' },
  corner: { position: 'absolute', width: 40, height: 40, borderColor: '#ffffff' },
  topLeft: { top: 0, left: 0, borderTopWidth: 4, borderLeftWidth: 4, borderTopLeftRadius: 16 },
  topRight: { top: 0, right: 0, borderTopWidth: 4, borderRightWidth: 4, borderTopRightRadius: 16 },
  bottomLeft: { bottom: 0, left: 0, borderBottomWidth: 4, borderLeftWidth: 4, borderBottomLeftRadius: 16 },
  bottomRight: {
    bottom: 0,
    right: 0,
    borderBottomWidth: 4,
    borderRightWidth: 4,
    borderBottomRightRadius: 16,
  },
  hint: { fontSize: 14, color: '#ffffff' },
});
