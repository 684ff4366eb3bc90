import { scrubReport, scrubText } from './scrubReport';

test.each([
  ['Refused: Authorization: Bearer abc.def', 'Refused: Authorization: … …'],
  ['{"email":"a@b.jp","password":"secret 1","x":1}', '{"email":"a@b.jp","password":…,"x":1}'],
  ['GET https://host/db/users?token=abc&x=1 failed', 'GET https://host/db/users failed'],
  ['no session eyJhbGciOi.eyJ1c2VySWQ.c2ln here', 'no session … here'],
  ["Cannot read property 'id' of undefined", "Cannot read property 'id' of undefined"],
])('%s', (text, sent) => expect(scrubText(text)).toBe(sent));

test('a report holds the failure and nothing of the person or the requests', () => {
  const sent = JSON.stringify(
    scrubReport({
      exception: {
        values: [{ type: 'Error', value: 'password=hunter2', stacktrace: { frames: [{ lineno: 7 }] } }],
      },
      request: { headers: { authorization: 'hunter2' }, data: 'hunter2' },
      breadcrumbs: [{ message: 'hunter2' }],
      extra: { body: 'hunter2' },
      user: { email: 'hunter2' },
      contexts: { os: { name: 'Android' } },
    }),
  );
  expect(sent).not.toContain('hunter2');
  expect(sent).toContain('"lineno":7');
  expect(sent).toContain('Android');
});
