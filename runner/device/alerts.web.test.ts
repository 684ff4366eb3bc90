/*
 * Plays the person by closing whichever alert heads the queue, without drawing a dialog, and
 * compares what each caller is told.
 */
import { alertOnShow } from './alertQueue';
import { alerts } from './alerts';

test('alerts show one after another, each telling its own caller what was pressed', async () => {
  // Not awaited here: it settles only when the loop below closes the alert.
  const told = alerts.show({ title: 'First' });
  const choices = [
    { choice: 'camera', label: 'Take Photo' },
    { choice: 'library', label: 'Choose From Library' },
  ] as const;
  const chosen = alerts.choose({ title: 'Second', choices });
  const dismissed = alerts.choose({ title: 'Third', choices });

  const seen: unknown[] = [];
  for (const pressed of [0, 1, null]) {
    const alert = alertOnShow()!;
    seen.push([alert.title, ...alert.buttons]);
    alert.close(pressed);
    // The dialog tells of its closing as well.
    alert.close(null);
  }
  expect(seen).toEqual([
    ['First', 'OK'],
    ['Second', 'Take Photo', 'Choose From Library'],
    ['Third', 'Take Photo', 'Choose From Library'],
  ]);
  expect(alertOnShow()).toBeNull();
  // Index 1 is the second choice, 'library'; the extra null changes no answer, since a promise
  // settles once.
  expect([await told, await chosen, await dismissed]).toEqual([undefined, 'library', null]);
});
