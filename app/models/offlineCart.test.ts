import AsyncStorage from '@react-native-async-storage/async-storage';
import { addToOfflineCart, readOfflineCart } from './offlineCart';

test('ignores a stored cart with an unknown format, and a guest can still add items', async () => {
  await AsyncStorage.setItem('offlineCart', '{"value":{"cartItems":[],"channel":4}}');
  expect(await readOfflineCart()).toBeUndefined();
  expect(await addToOfflineCart({ skuId: 1, quantity: 2 }, false)).toBe(true);
  expect((await readOfflineCart())?.cartItems).toEqual([{ shopId: 1, skuId: 1, quantity: 2 }]);
});
