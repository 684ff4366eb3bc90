import { fireEvent, screen } from '@testing-library/react-native';
import { getValue } from '../../../data/store/formInputs';
import { startService, type Answer } from '../../../data/testing/startService';
import { aMoment } from '../../../data/testing/until';
import { alerts } from '../../../device/alerts';
import { files } from '../../../device/files';
import { objectOf, screenOf } from '../../../layout/testing/screenOf';
import { drawScreen } from '../../testing/drawScreen';
import { FileUpload } from './FileUpload';

const MOST = 50 * 1024 * 1024;

test('a file is uploaded at once; one that is refused or too large leaves the one before it', async () => {
  const stored = { url: 'a.pdf', filename: 'a.pdf', size: 3 };
  let reply: Answer = { body: stored };
  const service = await startService(() => reply);
  jest.spyOn(console, 'error').mockImplementation();
  const told = jest.spyOn(alerts, 'show').mockResolvedValue();
  const choose = (name: string, size: number) =>
    jest.spyOn(files, 'choose').mockResolvedValueOnce({
      ok: true,
      data: { name, size, readAsBase64: async () => ({ ok: true, data: 'AAAA' }) },
    });
  const { store, settle } = await drawScreen(screenOf([objectOf('ticket', 0, 80, { type: 'fileUpload' })]), {
    classes: { fileUpload: FileUpload },
    context: { getBaseURL: () => service.baseURL },
  });
  const press = async (name: RegExp) => {
    await settle(() => {
      fireEvent.press(screen.getByRole('button', { name }));
    });
    await settle(aMoment);
  };
  const value = () => getValue(store.getState(), 'ticket');

  choose('a.pdf', MOST - 1);
  await press(/Choose/);
  expect(value()).toEqual(stored);
  expect(screen.getByText('a.pdf')).toBeVisible();
  await press(/Remove/);
  // In the form of a record that has a file, this takes it away.
  expect(value()).toBeNull();

  choose('b.pdf', MOST);
  await press(/Choose/);
  reply = { status: 413 };
  choose('c.pdf', 3);
  await press(/Choose/);
  expect(told.mock.calls.map(([{ title }]) => title)).toEqual(['File Too Large', 'Upload Failed']);
  expect(value()).toBeNull();
  expect(screen.getByRole('button', { name: /Choose/ })).toBeVisible();
  expect(service.asked).toHaveLength(2);
  service.stop();
});
