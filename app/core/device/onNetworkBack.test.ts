import { phoneTells } from 'app/testing/phoneTells';
import { addNetworkStateListener } from 'expo-network';
import { onNetworkBack } from './onNetworkBack';

test('all who wait for a network share one listener', () => {
  const [stays, leaves] = [jest.fn(), jest.fn()];
  onNetworkBack(stays);
  const stop = onNetworkBack(leaves);
  for (const isConnected of [false, true]) phoneTells.network(isConnected);
  stop();
  for (const isConnected of [false, true, true]) phoneTells.network(isConnected);
  expect([stays, leaves].map(({ mock }) => mock.calls.length)).toEqual([2, 1]);
  expect(addNetworkStateListener).toHaveBeenCalledTimes(1);
});
