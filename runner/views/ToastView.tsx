import { useStoreState } from '../context/useStoreState';
import { getCurrentToast } from '../data/store/toasts';
import { Toast } from './Toast';

export function ToastView() {
  const toast = useStoreState(getCurrentToast);
  return toast && <Toast toast={toast} />;
}
