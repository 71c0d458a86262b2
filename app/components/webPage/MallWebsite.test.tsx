import { fireEvent, render, screen } from '@testing-library/react-native';
import { getNetworkDomain } from 'app/core/http/mallHost';
import { WebView } from 'react-native-webview';
import { MallWebsite } from './MallWebsite';

test("only the mall's own pages are heard, not the strangers' frames in them", () => {
  const onText = jest.fn();
  render(<MallWebsite url={`${getNetworkDomain()}/online-shop`} onMessage={onText} />);
  // A frame that hides where it comes from says "null".
  for (const url of ['https://ads.example', 'null', getNetworkDomain()])
    fireEvent(screen.UNSAFE_getByType(WebView), 'message', { nativeEvent: { url, data: url } });
  expect(onText.mock.calls).toEqual([[getNetworkDomain()]]);
});
