import { fireEvent, render, screen } from '@testing-library/react-native';
import { getNetworkDomain } from 'app/core/http/baseUrl';
import { WebView } from 'react-native-webview';
import { OwnWebsite } from './OwnWebsite';

test('only accepts messages from our own pages, not from frames of other websites', () => {
  const onMessage = jest.fn();
  render(<OwnWebsite url={`${getNetworkDomain()}/online-shop`} onMessage={onMessage} />);
  // A frame can hide its URL. It is then "null".
  for (const url of ['https://ads.example', 'null', getNetworkDomain()])
    fireEvent(screen.UNSAFE_getByType(WebView), 'message', { nativeEvent: { url, data: url } });
  expect(onMessage.mock.calls).toEqual([[getNetworkDomain()]]);
});
