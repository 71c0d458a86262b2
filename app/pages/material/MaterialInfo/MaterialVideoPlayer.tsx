import { Image } from 'app/components/kit/Image';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { RepeatButton } from 'app/components/video/RepeatButton';
import { useVideoPlayback } from 'app/components/video/useVideoPlayback';
import { type FilmBarProps, VideoControls } from 'app/components/video/VideoControls';
import { VideoSurface } from 'app/components/video/VideoSurface';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { images } from 'app/images';
import { useEventListener } from 'expo';
import { type ReactNode, useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';

interface MaterialVideoPlayerProps {
  videoUri: string;
  /** The picture over the film while it doesn't play. */
  cover: string;
  /** The film has taken as much room as its own proportions ask for. */
  onResize: () => void;
}

/** A film among the pictures of a material. It is loaded when somebody wants to see it. */
export function MaterialVideoPlayer({ videoUri, cover, onResize }: MaterialVideoPlayerProps) {
  const { navigate } = useNavigation();
  const [isWanted, setWanted] = useState(false);
  const [startAt, setStartAt] = useState(0);
  const [proportion, setProportion] = useState<number>();
  /** One player at a time: a cheap phone hasn't room for more. */
  const openFullScreen = (time: number) => {
    setWanted(false);
    return navigate('ItemVideo', {
      uri: videoUri,
      isFullscreen: true,
      startAt: time,
      onLeave(leftAt, wasPlaying) {
        setStartAt(leftAt);
        setWanted(wasPlaying);
      },
    });
  };
  const play = () => setWanted(true);
  const unloaded = { isPlaying: false, duration: 0, currentTime: 0, bufferedPosition: 0 };
  return (
    <FilmArea proportion={proportion} onResize={onResize}>
      {isWanted ? (
        <OpenFilm
          {...{ videoUri, cover, startAt }}
          onProportion={setProportion}
          onFullScreen={openFullScreen}
          onFailure={() => setWanted(false)}
        />
      ) : (
        <>
          <Cover address={cover}>
            <PlayButton onPress={play} />
          </Cover>
          <Controls
            film={{ ...unloaded, toggle: play, seek: play }}
            onFullScreen={() => openFullScreen(startAt)}
          />
        </>
      )}
    </FilmArea>
  );
}

interface OpenFilmProps extends Pick<MaterialVideoPlayerProps, 'videoUri' | 'cover'> {
  startAt: number;
  onProportion: (proportion: number) => void;
  onFullScreen: (time: number) => unknown;
  onFailure: () => void;
}

function OpenFilm({ videoUri, cover, startAt, onProportion, onFullScreen, onFailure }: OpenFilmProps) {
  const video = useVideoPlayback(videoUri, onFailure, startAt);
  const { player, isPlaying, isWaiting, isEnd, currentTime } = video;
  useEventListener(player, 'videoTrackChange', ({ videoTrack }) => {
    const { width, height } = videoTrack?.size ?? {};
    if (width && height) onProportion(height / width);
  });
  const [hasBegun, setBegun] = useState(false);
  useEffect(() => {
    if (!isWaiting) setBegun(true);
  }, [isWaiting]);
  const isCoverShown = isWaiting ? !hasBegun : !isPlaying;
  return (
    <>
      <VideoSurface film={video} />
      {isCoverShown && (
        <Cover address={cover}>
          {!isWaiting &&
            (isEnd ? <RepeatButton onPress={video.play} /> : <PlayButton onPress={video.play} />)}
        </Cover>
      )}
      {isWaiting && (
        <View style={styles.middle} pointerEvents="none" accessibilityLabel="加载中">
          <ActivityIndicator color={colors.white} />
        </View>
      )}
      <Controls film={video} onFullScreen={() => onFullScreen(currentTime)} />
    </>
  );
}

const Controls = (props: Pick<FilmBarProps, 'film' | 'onFullScreen'>) => (
  <View style={styles.controls}>
    <VideoControls {...props} isOnPage isFullScreen={false} />
  </View>
);

interface FilmAreaProps {
  /** Of the film's height to its width, once known. */
  proportion?: number;
  onResize: () => void;
  children: ReactNode;
}

/** The film's room, with its controls hanging below. */
function FilmArea({ proportion, onResize, children }: FilmAreaProps) {
  const { width } = useWindowDimensions();
  const height = proportion ? (width - 2 * SIDE) * proportion : width / 2;
  return (
    <View style={[styles.area, { height }]} onLayout={proportion ? onResize : undefined}>
      {children}
    </View>
  );
}

const Cover = ({ address, children }: { address: string; children: ReactNode }) => (
  <>
    <Image source={{ uri: address, notCdn: true }} isNoDefault resizeMode="cover" style={styles.film} />
    <View style={styles.middle}>{children}</View>
  </>
);

const PlayButton = ({ onPress }: { onPress: () => void }) => (
  <TouchableOpacity onPress={onPress} accessibilityLabel="播放视频">
    <Image source={images.play} isNoDefault style={styles.play} />
  </TouchableOpacity>
);

/** On both sides of the film. */
const SIDE = 20;
/** The height of what stands under it. */
const CONTROLS = 40;

const styles = createStyles({
  area: { marginBottom: CONTROLS, backgroundColor: colors.ground },
  controls: { position: 'absolute', top: '100%', right: 0, left: 0 },
  film: { position: 'absolute', width: '100%', height: '100%' },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  play: { width: 66, height: 66 },
});
