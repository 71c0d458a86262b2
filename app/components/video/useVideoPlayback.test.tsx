import { render } from '@testing-library/react-native';
import { phoneTells } from 'app/testing/phoneTells';
import { useVideoPlayer } from 'expo-video';
import { useVideoPlayback } from './useVideoPlayback';

function Film() {
  useVideoPlayback('//img.yaocen.example/film.mp4', jest.fn());
  return null;
}

test('a film that still loads when the phone is locked is paused: the phone itself pauses only what plays', () => {
  const player = useVideoPlayer('');
  Object.assign(player, { playing: false, status: 'loading' });
  render(<Film />);
  jest.mocked(player.pause).mockClear();
  phoneTells.appState('background');
  expect(player.pause).toHaveBeenCalled();
});
