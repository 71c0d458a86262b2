import { fireEvent, render, screen } from '@testing-library/react-native';
import { useVideoPlayer } from 'expo-video';
import InlineVideo from './InlineVideo';

const finger = { persist() {}, nativeEvent: { pageX: 0, pageY: 0, touches: [], changedTouches: [] } };

test("a double tap plays or pauses the video, but two quick swipes don't", () => {
  render(<InlineVideo uri="video.mp4" isShown onFailure={jest.fn()} onFullScreen={jest.fn()} />);
  const play = jest.mocked(useVideoPlayer('').play).mockClear();
  const video = screen.getByLabelText('视频');
  for (const event of ['responderGrant', 'responderTerminate', 'responderGrant', 'responderTerminate'])
    fireEvent(video, event, finger);
  expect(play).not.toHaveBeenCalled();
  fireEvent.press(video);
  fireEvent.press(video);
  expect(play).toHaveBeenCalledTimes(1);
});
