import { render } from '@testing-library/react-native';
import { simulateDevice } from 'app/testing/simulateDevice';
import { useVideoPlayer } from 'expo-video';
import { useVideoPlayback } from './useVideoPlayback';

function TestVideo() {
  useVideoPlayback('//img.yaocen.example/video.mp4', jest.fn());
  return null;
}

test('pauses a video that is still loading when the phone is locked', () => {
  const player = useVideoPlayer('');
  Object.assign(player, { playing: false, status: 'loading' });
  render(<TestVideo />);
  jest.mocked(player.pause).mockClear();
  simulateDevice.setAppState('background');
  expect(player.pause).toHaveBeenCalled();
});
