import { useEffect, useRef, useState } from 'react';
import { useAppContext } from '../../context/appContext';
import { getCurrentUserId } from '../../data/bindings/selectors';
import { resetPassword } from '../../data/services/passwords';
import { setTemporaryLoginStatus } from '../../data/store/auth';
import { PasswordButton } from './PasswordButton';
import { PasswordField } from './PasswordField';
import { PasswordPage } from './PasswordPage';
import { getMainDatasourceId } from '../../data/pure/getMainDatasourceId';

/** Lets a member who logged in with a temporary password choose a lasting one. */
export function ResetPassword({ onClose }: { readonly onClose: () => void }) {
  const { getApp, getBaseURL, getStore } = useAppContext();
  const store = getStore();
  const [password, setPassword] = useState('');
  const [error, setError] = useState('');
  const [isSubmitting, setSubmitting] = useState(false);

  const isOpen = useRef(true);

  useEffect(() => {
    isOpen.current = true;
    // Opening the screen is enough: it isn't opened for the same log-in again.
    store.dispatch(setTemporaryLoginStatus(false));
    return () => {
      isOpen.current = false;
    };
  }, [store]);

  const submit = async () => {
    if (isSubmitting) return;
    if (!password) return setError('Passwords can not be empty');
    setSubmitting(true);
    setError('');
    const app = getApp();
    const datasourceId = getMainDatasourceId(app);
    const id = getCurrentUserId(store.getState(), datasourceId) ?? '';
    const reply = await resetPassword(getBaseURL(), datasourceId, { appName: app.name, id, password });
    if (!isOpen.current) return;
    setSubmitting(false);
    if (reply.ok) onClose();
    else setError('An error occurred, please try again');
  };

  return (
    <PasswordPage
      heading="Create New Password"
      text="You've successfully logged in with your temporary password. Please create a new permanent password for your account."
    >
      <PasswordField
        label="New Password"
        kind="new-password"
        placeholder="Enter new password..."
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={submit}
        error={error}
      />
      <PasswordButton label="Submit" onPress={submit} busy={isSubmitting} />
    </PasswordPage>
  );
}
