import { getNetworkStateAsync } from 'expo-network';
import { httpClient } from './httpClient';
import { url } from './url';

// On Android the question waits behind whatever blocks the thread that all of Expo's modules share.
test('a write leaves the phone also while the state of the network is not to be had', async () => {
  jest.useFakeTimers();
  jest.mocked(getNetworkStateAsync).mockReturnValue(new Promise(() => {}));
  const sent = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{}'));
  void httpClient
    .post(url`/api/quorvel/order`)
    .send({})
    .catch(() => {});
  await jest.advanceTimersByTimeAsync(60_000);
  expect(sent).toHaveBeenCalled();
});
