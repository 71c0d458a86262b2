import { getStore, setStore } from 'app/core/storage/deviceStore';
import { openTestApp } from 'app/testing/testApp';

test('resets the stored banner height if the server returns no banner', async () => {
  const { open } = await openTestApp();
  await setStore('signHeight', 80);
  await open('Cart');
  await open('Home');
  expect(await getStore('signHeight')).toBe(0);
});
