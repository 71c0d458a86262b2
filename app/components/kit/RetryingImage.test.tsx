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
      return <View testID="picture" {...props} />;
    },
  };
});
jest.mock('app/core/device/imageSize', () => ({ readImageSize: jest.fn() }));

const source = { uri: `${settings.imageOrigin}/a.jpg` };

/** Another screen lies over the picture's, and goes. */
async function leaveAndReturn(image: ReactElement) {
  for (const isCovered of [true, false]) {
    screen.rerender(<ScreenFocusProvider isCovered={isCovered}>{image}</ScreenFocusProvider>);
    await act(async () => {});
  }
}

test('a picture that was lost on the way is loaded again at the next return, and only that one', async () => {
  const image = <Image source={source} style={{ width: 10, height: 10 }} />;
  render(<ScreenFocusProvider isCovered={false}>{image}</ScreenFocusProvider>);
  await leaveAndReturn(image);
  expect(mockLoads).toHaveBeenCalledTimes(1);
  fireEvent(screen.getByTestId('picture'), 'error', { error: 'The line broke' });
  await leaveAndReturn(image);
  await leaveAndReturn(image);
  expect(mockLoads).toHaveBeenCalledTimes(2);
});

test("a picture takes its place although its size couldn't be read at first", async () => {
  jest.mocked(readImageSize).mockRejectedValueOnce(new Error('The line broke'));
  jest.mocked(readImageSize).mockResolvedValueOnce({ width: 100, height: 200 });
  const image = <Image.AutoHeight source={source} width={50} />;
  render(<ScreenFocusProvider isCovered={false}>{image}</ScreenFocusProvider>);
  await leaveAndReturn(image);
  expect(screen.getByTestId('picture')).toHaveStyle({ height: 100 });
});
