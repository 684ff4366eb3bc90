/** What a member signs up and logs in with. */
export const credentials = {
  Email: { label: 'メールアドレス', required: true },
  Password: { label: 'パスワード', required: true },
};
