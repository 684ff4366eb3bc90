import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PropsOf } from '../../shared/manifest';
import type { CameraFailure } from './cameraProps';
import { LiveView } from './LiveView';
import type { QrCodeScanner as declaration } from './manifest';
import { WithoutCamera } from './WithoutCamera';

const nothing = async () => true;

/** Reads QR codes with the camera while its screen is on top; without a camera, from pictures. */
export function QrCodeScanner({
  useActions: report = nothing,
  topScreen,
  _fonts: { body },
}: PropsOf<typeof declaration>) {
  const [failure, setFailure] = useState<CameraFailure | null>(null);
  return (
    <View style={styles.area}>
      {failure ? (
        <WithoutCamera failure={failure} onRetry={() => setFailure(null)} report={report} font={body} />
      ) : (
        topScreen && <LiveView onFail={setFailure} report={report} font={body} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flexGrow: 1, overflow: 'hidden', backgroundColor: '#222222' },
});
