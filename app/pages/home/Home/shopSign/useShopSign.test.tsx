import { getStore, setStore } from 'app/core/storage/deviceStore';
import { openTestApp } from 'app/testing/testApp';

test('the room for a sign goes once the server has named nobody', async () => {
  const { open } = await openTestApp();
  await setStore('signHeight', 80);
  await open('Cart');
  await open('Home');
  expect(await getStore('signHeight')).toBe(0);
});
