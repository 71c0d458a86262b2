import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useVideoPlayback } from 'app/components/video/useVideoPlayback';
import { VideoControls } from 'app/components/video/VideoControls';
import { VideoSurface } from 'app/components/video/VideoSurface';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

interface InlineVideoProps {
  uri: string;
  /** The position to start at, in seconds. By default, the beginning. */
  startAt?: number;
  /** Whether the video is visible. If not, it is paused. */
  isShown: boolean;
  /** Called if the video can't be played. */
  onFailure: () => void;
  /** Called when the user presses the full-screen button, with the current position in seconds. */
  onFullScreen: (time: number) => unknown;
}

/** Video player in the image carousel of an item. */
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
