import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { runnerProps } from '../../examples/runnerProps';
import { QrCodeScanner } from './QrCodeScanner';

const mockRequest = jest.fn();
const mockScan = jest.fn();
jest.mock('expo-camera', () => ({
  Camera: { requestCameraPermissionsAsync: () => mockRequest() },
  CameraView: 'CameraView',
  scanFromURLAsync: () => mockScan(),
}));
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: async () => ({ assets: [{ uri: 'code.png' }] }),
}));

const choosePicture = () => fireEvent.press(screen.getByText('QRコードの画像を選ぶ'));

test('without the permission it reads pictures, and asks again', async () => {
  const report = jest.fn(async () => true);
  mockRequest.mockResolvedValue({ granted: false });
  render(<QrCodeScanner {...runnerProps} useActions={report} />);
  await screen.findByText('カメラの使用が許可されていません');

  mockScan.mockResolvedValueOnce([]);
  choosePicture();
  await screen.findByRole('alert');
  mockScan.mockResolvedValueOnce([{ data: 'shop' }]);
  choosePicture();
  await waitFor(() => expect(report.mock.calls).toEqual([['shop']]));

  mockRequest.mockResolvedValue({ granted: true });
  fireEvent.press(screen.getByText('もう一度試す'));
  await waitFor(() => expect(screen.UNSAFE_getByType('CameraView' as never)).toBeTruthy());
});

test('shows the camera before the data of its screen are there', async () => {
  mockRequest.mockResolvedValue({ granted: true });
  render(<QrCodeScanner {...runnerProps} active={false} />);
  await waitFor(() => expect(screen.UNSAFE_getByType('CameraView' as never)).toBeTruthy());
});
