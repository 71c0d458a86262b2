import { FilmBar } from 'app/components/film/FilmBar';
import { FilmView } from 'app/components/film/FilmView';
import { useFilm } from 'app/components/film/useFilm';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

interface InlineFilmProps {
  uri: string;
  /** False pauses the film. */
  isShown: boolean;
  /** Called when the film can't go on. */
  onFailure: () => void;
  onFullScreen: () => unknown;
}

/** A film in the place of a picture. */
export default function InlineFilm({ uri, isShown, onFailure, onFullScreen }: InlineFilmProps) {
  const film = useFilm(uri, onFailure);
  const [isBarShown, setBarShown] = useState(true);
  const { player } = film;
  useEffect(() => {
    if (!isShown) player.pause();
  }, [isShown, player]);
  return (
    <View style={styles.page}>
      <FilmView film={film} onTap={() => setBarShown((shown) => !shown)} />
      {isBarShown && (
        <View style={styles.bar}>
          <FilmBar
            film={film}
            isFullScreen={false}
            onFullScreen={() => {
              film.pause();
              return onFullScreen();
            }}
          />
        </View>
      )}
    </View>
  );
}

const styles = createStyles({
  page: { ...StyleSheet.absoluteFill, backgroundColor: colors.black },
  bar: { position: 'absolute', right: 0, bottom: 10, left: 0 },
});
