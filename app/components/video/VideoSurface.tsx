import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { VideoView } from 'expo-video';
import { Pressable, StyleSheet } from 'react-native';
import type { VideoPlayback } from './useVideoPlayback';
import { useVideoTaps } from './useVideoTaps';

interface VideoSurfaceProps {
  video: VideoPlayback;
  /** Called for a single tap. A double tap plays or pauses the video. */
  onTap?: () => void;
}

/** A video without controls. It plays inline, because iPhones would otherwise switch to full screen. */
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
        style={styles.video}
      />
      {/* Handle the tap when the finger is released, because the user may be scrolling the page. */}
      <Pressable style={StyleSheet.absoluteFill} onPress={tap} accessibilityLabel="视频" />
    </>
  );
}

const styles = createStyles({
  video: { position: 'absolute', width: '100%', height: '100%', backgroundColor: colors.black },
});
