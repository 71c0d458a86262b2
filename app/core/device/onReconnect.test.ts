import { simulateDevice } from 'app/testing/simulateDevice';
import { addNetworkStateListener } from 'expo-network';
import { onReconnect } from './onReconnect';

test('all callbacks share one network listener', () => {
  const [subscribed, unsubscribed] = [jest.fn(), jest.fn()];
  onReconnect(subscribed);
  const unsubscribe = onReconnect(unsubscribed);
  for (const isConnected of [false, true]) simulateDevice.setOnline(isConnected);
  unsubscribe();
  for (const isConnected of [false, true, true]) simulateDevice.setOnline(isConnected);
  expect([subscribed, unsubscribed].map(({ mock }) => mock.calls.length)).toEqual([2, 1]);
  expect(addNetworkStateListener).toHaveBeenCalledTimes(1);
});
