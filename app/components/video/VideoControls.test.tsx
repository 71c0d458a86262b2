import { fireEvent, render, screen } from '@testing-library/react-native';
import { VideoControls } from './VideoControls';

test('dragging past the end of the progress bar seeks to the end of the video', () => {
  const seek = jest.fn();
  const video = {
    isPlaying: true,
    duration: 100,
    currentTime: 0,
    bufferedPosition: 0,
    toggle: jest.fn(),
    seek,
  };
  render(<VideoControls video={video} isFullScreen={false} onFullScreen={jest.fn()} />);
  const line = screen.getByLabelText('进度');
  fireEvent(line, 'layout', { nativeEvent: { layout: { width: 200 } } });
  fireEvent(line, 'responderGrant', { nativeEvent: { locationX: 100, pageX: 190 } });
  // On Android, `locationX` is relative to the view under the finger, here the text next to the progress bar.
  fireEvent(line, 'responderRelease', { nativeEvent: { locationX: 10, pageX: 300 } });
  expect(seek).toHaveBeenCalledWith(100);
});
