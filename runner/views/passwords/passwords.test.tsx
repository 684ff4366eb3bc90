import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AppContextProvider, type AppContext } from '../../context/appContext';
import { initializeStore } from '../../data/appStore';
import { setAuthToken } from '../../data/store/auth';
import { testDevice } from '../../data/testing/device';
import { sessionTokenOf } from '../../data/testing/sessionTokenOf';
import { startService, type Answer } from '../../data/testing/startService';
import { ForgotPassword } from './ForgotPassword';
import { ResetPassword } from './ResetPassword';

let answer: Answer;
let service: Awaited<ReturnType<typeof startService>>;
const onClose = jest.fn();

beforeEach(async () => {
  onClose.mockClear();
  service = await startService(() => answer);
});
afterEach(() => service.stop());

function open(page: ReactNode) {
  const store = initializeStore(testDevice());
  store.dispatch(setAuthToken('d1', sessionTokenOf(7)));
  const context = {
    getStore: () => store,
    getApp: () => ({ name: 'Salon', datasources: { d1: {} } }),
    getBaseURL: () => service.baseURL,
  } as unknown as AppContext;
  render(<AppContextProvider value={context}>{page}</AppContextProvider>);
}

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const submit = () => act(async () => fireEvent.press(screen.getByRole('button', { name: 'Submit' })));

test('a member who forgot the password is told what is wrong until the mail is on its way', async () => {
  open(<ForgotPassword onClose={onClose} />);
  type('Email', 'hanako');
  await submit();
  type('Email', 'hanako@');
  expect(screen.getByText('Please enter a valid email address hanako')).toBeVisible();
  // Keyboards leave a blank behind what they suggest.
  type('Email', 'hanako@example.com ');
  expect(screen.queryByText(/valid email/)).toBeNull();
  expect(service.asked).toEqual([]);

  answer = { status: 500 };
  await submit();
  await screen.findByText('An error occurred, please try again');
  answer = { status: 200 };
  await submit();
  await screen.findByText('An email is on its way!');
  expect(service.asked).toHaveLength(2);
  expect(service.asked[1]).toMatchObject({
    url: '/databases/d1/sessions/forgot_password',
    token: undefined,
    body: { email: 'hanako@example.com', appName: 'Salon' },
  });
});

test('a new password that is refused can be sent again, and the screen closes once it is taken', async () => {
  open(<ResetPassword onClose={onClose} />);
  await submit();
  expect(screen.getByText('Passwords can not be empty')).toBeVisible();

  answer = { status: 400 };
  type('New Password', 'sakura-2027');
  await submit();
  await screen.findByText('An error occurred, please try again');
  expect(screen.getByLabelText('New Password')).toHaveProp('value', 'sakura-2027');
  expect(onClose).not.toHaveBeenCalled();

  answer = { status: 200 };
  await submit();
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(service.asked[1]).toMatchObject({
    token: `Bearer ${sessionTokenOf(7)}`,
    body: { appName: 'Salon', id: 7, password: 'sakura-2027' },
  });
});
