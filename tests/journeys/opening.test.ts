import { openSalon } from './openSalon';
import { personAt } from './person';

const salon = openSalon();

test('the address opens to the introduction', async () => {
  await personAt(await salon.open()).seeButton('次へ');
});
