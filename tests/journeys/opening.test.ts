import { openSalon } from './openSalon';

const salon = openSalon();

test('the address opens to something to read', async () => {
  const page = await salon.open();
  await page.locator('#root').getByText(/\S/).first().waitFor();
});
