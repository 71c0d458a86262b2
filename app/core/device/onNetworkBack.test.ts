import { phoneTells } from 'app/testing/phoneTells';
import { addNetworkStateListener } from 'expo-network';
import { onNetworkBack } from './onNetworkBack';

test('all callbacks share one network listener', () => {
  const [subscribed, unsubscribed] = [jest.fn(), jest.fn()];
  onNetworkBack(subscribed);
  const unsubscribe = onNetworkBack(unsubscribed);
  for (const isConnected of [false, true]) phoneTells.network(isConnected);
  unsubscribe();
  for (const isConnected of [false, true, true]) phoneTells.network(isConnected);
  expect([subscribed, unsubscribed].map(({ mock }) => mock.calls.length)).toEqual([2, 1]);
  expect(addNetworkStateListener).toHaveBeenCalledTimes(1);
});
