import { Image } from 'app/components/kit/Image';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { ReplayButton } from 'app/components/video/ReplayButton';
import { useVideoPlayback } from 'app/components/video/useVideoPlayback';
import { VideoControls, type VideoControlsProps } from 'app/components/video/VideoControls';
import { VideoSurface } from 'app/components/video/VideoSurface';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { images } from 'app/images';
import { useEventListener } from 'expo';
import { type ReactNode, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';

interface MaterialVideoPlayerProps {
  videoUri: string;
  /** Image that is shown while the video isn't playing. */
  cover: string;
  /** Called after the player has taken on the video's aspect ratio, which changes its height. */
  onResize: () => void;
}

/** The video player of a material. It loads the video only when the user starts it. */
export function MaterialVideoPlayer({ videoUri, cover, onResize }: MaterialVideoPlayerProps) {
  const { navigate } = useNavigation();
  const [isActive, setActive] = useState(false);
  const [startAt, setStartAt] = useState(0);
  const [aspectRatio, setAspectRatio] = useState<number>();
  /** Closes this player first, because low-end phones don't have enough memory for two. */
  const openFullScreen = (time: number) => {
    setActive(false);
    return navigate('ItemVideo', {
      uri: videoUri,
      isFullscreen: true,
      startAt: time,
      onLeave(stoppedAt, wasPlaying) {
        setStartAt(stoppedAt);
        setActive(wasPlaying);
      },
    });
  };
  const play = () => setActive(true);
  const unloaded = { isPlaying: false, duration: 0, currentTime: 0, bufferedPosition: 0 };
  return (
    <VideoArea aspectRatio={aspectRatio} onResize={onResize}>
      {isActive ? (
        <ActivePlayer
          {...{ videoUri, cover, startAt }}
          onAspectRatio={setAspectRatio}
          onFullScreen={openFullScreen}
          onFailure={() => setActive(false)}
        />
      ) : (
        <>
          <Cover url={cover}>
            <PlayButton onPress={play} />
          </Cover>
          <Controls
            video={{ ...unloaded, toggle: play, seek: play }}
            onFullScreen={() => openFullScreen(startAt)}
          />
        </>
      )}
    </VideoArea>
  );
}

interface ActivePlayerProps extends Pick<MaterialVideoPlayerProps, 'videoUri' | 'cover'> {
  startAt: number;
  onAspectRatio: (aspectRatio: number) => void;
  onFullScreen: (time: number) => unknown;
  onFailure: () => void;
}

function ActivePlayer({
  videoUri,
  cover,
  startAt,
  onAspectRatio,
  onFullScreen,
  onFailure,
}: ActivePlayerProps) {
  const video = useVideoPlayback(videoUri, onFailure, startAt);
  const { player, isPlaying, isLoading, isEnd, currentTime } = video;
  useEventListener(player, 'videoTrackChange', ({ videoTrack }) => {
    const { width, height } = videoTrack?.size ?? {};
    if (width && height) onAspectRatio(height / width);
  });
  const [hasStarted, setHasStarted] = useState(false);
  useEffect(() => {
    if (!isLoading) setHasStarted(true);
  }, [isLoading]);
  const isCoverShown = isLoading ? !hasStarted : !isPlaying;
  return (
    <>
      <VideoSurface video={video} />
      {isCoverShown && (
        <Cover url={cover}>
          {!isLoading &&
            (isEnd ? <ReplayButton onPress={video.play} /> : <PlayButton onPress={video.play} />)}
        </Cover>
      )}
      {isLoading && (
        <View style={styles.middle} pointerEvents="none" accessibilityLabel="加载中">
          <ActivityIndicator color={colors.white} />
        </View>
      )}
      <Controls video={video} onFullScreen={() => onFullScreen(currentTime)} />
    </>
  );
}

const Controls = (props: Pick<VideoControlsProps, 'video' | 'onFullScreen'>) => (
  <View style={styles.controls}>
    <VideoControls {...props} isBelowVideo isFullScreen={false} />
  </View>
);

interface VideoAreaProps {
  /** The video's height divided by its width; undefined until it has loaded. */
  aspectRatio?: number;
  onResize: () => void;
  children: ReactNode;
}

/** Reserves space for the video. The controls are placed below it. */
function VideoArea({ aspectRatio, onResize, children }: VideoAreaProps) {
  const { width } = useWindowDimensions();
  const height = aspectRatio ? (width - 2 * SIDE_MARGIN) * aspectRatio : width / 2;
  return (
    <View style={[styles.area, { height }]} onLayout={aspectRatio ? onResize : undefined}>
      {children}
    </View>
  );
}

const Cover = ({ url, children }: { url: string; children: ReactNode }) => (
  <>
    <Image source={{ uri: url, notCdn: true }} isNoDefault resizeMode="cover" style={styles.cover} />
    <View style={styles.middle}>{children}</View>
  </>
);

const PlayButton = ({ onPress }: { onPress: () => void }) => (
  <TouchableOpacity onPress={onPress} accessibilityLabel="播放视频">
    <Image source={images.play} isNoDefault style={styles.play} />
  </TouchableOpacity>
);

/** Margin on both sides of the video. */
const SIDE_MARGIN = 20;
/** Height of the controls below the video. */
const CONTROLS_HEIGHT = 40;

const styles = createStyles({
  area: { marginBottom: CONTROLS_HEIGHT, backgroundColor: colors.background },
  controls: { position: 'absolute', top: '100%', right: 0, left: 0 },
  cover: { position: 'absolute', width: '100%', height: '100%' },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  play: { width: 66, height: 66 },
});
