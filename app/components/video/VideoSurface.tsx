import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { VideoView } from 'expo-video';
import { Pressable, StyleSheet } from 'react-native';
import type { VideoPlayback } from './useVideoPlayback';
import { useVideoTaps } from './useVideoTaps';

interface VideoSurfaceProps {
  video: VideoPlayback;
  /** One tap; two of them start or stop the film. */
  onTap?: () => void;
}

/** The film itself, without controls. On an iPhone too it plays in its place. */
export function VideoSurface({ video, onTap = () => {} }: VideoSurfaceProps) {
  const tap = useVideoTaps(onTap, video.toggle);
  return (
    <>
      <VideoView
        player={video.player}
        nativeControls={false}
        contentFit="contain"
        surfaceType="textureView"
        playsInline
        style={styles.film}
      />
      {/* A finger that scrolls the page begins here too: only its release tells a tap. */}
      <Pressable style={StyleSheet.absoluteFill} onPress={tap} accessibilityLabel="视频" />
    </>
  );
}

const styles = createStyles({
  film: { position: 'absolute', width: '100%', height: '100%', backgroundColor: colors.black },
});
