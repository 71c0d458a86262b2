import { fireEvent, render, screen } from '@testing-library/react-native';
import { useVideoPlayer } from 'expo-video';
import InlineFilm from './InlineFilm';

const finger = { persist() {}, nativeEvent: { pageX: 0, pageY: 0, touches: [], changedTouches: [] } };

test('two taps start or stop a film, and two flicks of the page around it do not', () => {
  render(<InlineFilm uri="film.mp4" isShown onFailure={jest.fn()} onFullScreen={jest.fn()} />);
  const play = jest.mocked(useVideoPlayer('').play).mockClear();
  const film = screen.getByLabelText('视频');
  for (const event of ['responderGrant', 'responderTerminate', 'responderGrant', 'responderTerminate'])
    fireEvent(film, event, finger);
  expect(play).not.toHaveBeenCalled();
  fireEvent.press(film);
  fireEvent.press(film);
  expect(play).toHaveBeenCalledTimes(1);
});
