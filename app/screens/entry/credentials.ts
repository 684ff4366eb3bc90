/** The fields for signing up and logging in. */
export const credentials = {
  Email: { label: 'メールアドレス', required: true },
  Password: { label: 'パスワード', required: true },
};
