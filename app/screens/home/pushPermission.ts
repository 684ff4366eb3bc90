import { askForPushPermission, button, image, navigate, screen } from '../../../authoring';

export default screen('Notification', { centred: true }, () => [
  image('notificationPermission', { fit: 'contain' }),
  button('次へ', [askForPushPermission, navigate('新規登録')], { above: 32, borderRadius: 0 }),
]);
