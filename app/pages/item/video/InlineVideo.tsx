import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useVideoPlayback } from 'app/components/video/useVideoPlayback';
import { VideoControls } from 'app/components/video/VideoControls';
import { VideoSurface } from 'app/components/video/VideoSurface';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

interface InlineVideoProps {
  uri: string;
  /** The second to start at, by default the beginning. */
  startAt?: number;
  /** False pauses the film. */
  isShown: boolean;
  /** Called when the film can't go on. */
  onFailure: () => void;
  /** Called with the current second. */
  onFullScreen: (time: number) => unknown;
}

/** A film in the place of a picture. */
export default function InlineVideo({ uri, startAt, isShown, onFailure, onFullScreen }: InlineVideoProps) {
  const video = useVideoPlayback(uri, onFailure, startAt);
  const [isBarShown, setBarShown] = useState(true);
  const { player } = video;
  useEffect(() => {
    if (!isShown) player.pause();
  }, [isShown, player]);
  return (
    <View style={styles.page}>
      <VideoSurface video={video} onTap={() => setBarShown((shown) => !shown)} />
      {isBarShown && (
        <View style={styles.bar}>
          <VideoControls
            video={video}
            isFullScreen={false}
            onFullScreen={() => {
              video.pause();
              return onFullScreen(player.currentTime);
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
