import { Camera as Permissions, CameraView, type BarcodeSettings } from 'expo-camera';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { CameraProps } from './cameraProps';

const onlyQrCodes: BarcodeSettings = { barcodeTypes: ['qr'] };

/** What the camera sees, as long as this is drawn; asks for the permission first. */
export function Camera({ onSight, onFail }: CameraProps) {
  const [isAllowed, setAllowed] = useState(false);
  const fail = useEffectEvent(onFail);

  useEffect(() => {
    Permissions.requestCameraPermissionsAsync().then(
      ({ granted }) => (granted ? setAllowed(true) : fail('refused')),
      () => fail('unavailable'),
    );
  }, []);

  if (!isAllowed) return null;
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      barcodeScannerSettings={onlyQrCodes}
      onBarcodeScanned={({ data }) => onSight(data)}
      onMountError={() => onFail('unavailable')}
    />
  );
}
