import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { readImageSize } from 'app/core/device/imageSize';
import { ScreenFocusProvider } from 'app/core/navigation/ScreenFocusProvider';
import { settings } from 'app/core/settings';
import type { ReactElement } from 'react';
import { Image } from './Image';

const mockLoads = jest.fn();
jest.mock('./NativeImage', () => {
  const { useEffect } = jest.requireActual('react');
  const { View } = jest.requireActual('react-native');
  return {
    NativeImage: (props: object) => {
      useEffect(() => mockLoads(), []);
      return <View testID="image" {...props} />;
    },
  };
});
jest.mock('app/core/device/imageSize', () => ({ readImageSize: jest.fn() }));

const source = { uri: `${settings.imageOrigin}/a.jpg` };

/** Covers the image's screen with another one, and uncovers it again. */
async function leaveAndReturn(image: ReactElement) {
  for (const isCovered of [true, false]) {
    screen.rerender(<ScreenFocusProvider isCovered={isCovered}>{image}</ScreenFocusProvider>);
    await act(async () => {});
  }
}

test('loads an image again when the user returns to the screen, but only if it had failed', async () => {
  const image = <Image source={source} style={{ width: 10, height: 10 }} />;
  render(<ScreenFocusProvider isCovered={false}>{image}</ScreenFocusProvider>);
  await leaveAndReturn(image);
  expect(mockLoads).toHaveBeenCalledTimes(1);
  fireEvent(screen.getByTestId('image'), 'error', { error: 'Connection lost' });
  await leaveAndReturn(image);
  await leaveAndReturn(image);
  expect(mockLoads).toHaveBeenCalledTimes(2);
});

test('measures an image again when the user returns to the screen, if that had failed', async () => {
  jest.mocked(readImageSize).mockRejectedValueOnce(new Error('Connection lost'));
  jest.mocked(readImageSize).mockResolvedValueOnce({ width: 100, height: 200 });
  const image = <Image.AutoHeight source={source} width={50} />;
  render(<ScreenFocusProvider isCovered={false}>{image}</ScreenFocusProvider>);
  await leaveAndReturn(image);
  expect(screen.getByTestId('image')).toHaveStyle({ height: 100 });
});
