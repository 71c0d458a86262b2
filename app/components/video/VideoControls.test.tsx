import { fireEvent, render, screen } from '@testing-library/react-native';
import { VideoControls } from './VideoControls';

test('a finger that slides off the end of the line takes the film to its end', () => {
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
  // Android: the place in the text beside the line.
  fireEvent(line, 'responderRelease', { nativeEvent: { locationX: 10, pageX: 300 } });
  expect(seek).toHaveBeenCalledWith(100);
});
