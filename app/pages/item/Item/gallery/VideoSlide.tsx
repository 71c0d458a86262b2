import { Image } from 'app/components/kit/Image';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { useIsCovered, useNavigation } from 'app/core/navigation/NavigationContext';
import { images } from 'app/images/index';
import { lazy, Suspense, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStartVideo } from '../../video/useStartVideo';
import { useItem } from '../ItemContext';
import { VideoStatusBar } from './VideoStatusBar';

/** Loads the player only when the first video is shown. */
const InlineVideo = lazy(
  async () => require('../../video/InlineVideo') as typeof import('../../video/InlineVideo'),
);

/** Shows a play button on top of the first image. Pressing it plays the item's video there. */
export function VideoSlide({ isShown }: { isShown: boolean }) {
  const navigation = useNavigation();
  const isCovered = useIsCovered();
  const start = useStartVideo(useItem((entry) => entry.videoInfo));
  const [uri, setUri] = useState<string>();
  const [startAt, setStartAt] = useState(0);
  /** URL of the video if it was still playing when the user left the full screen. It then continues here. */
  const uriToResume = useRef<string>(undefined);
  useEffect(() => {
    if (isCovered && uri) {
      // Release the player, because a low-end phone has memory for only one, and the next screen may need it.
      setUri(undefined);
      setStartAt(0);
    } else if (!isCovered && uriToResume.current) {
      setUri(uriToResume.current);
      uriToResume.current = undefined;
    }
  }, [isCovered, uri]);
  const openFullScreen = (time: number) =>
    start((url) =>
      navigation.navigate('ItemVideo', {
        uri: url,
        isFullscreen: true,
        startAt: time,
        onLeave(leftAt, wasPlaying) {
          setStartAt(leftAt);
          uriToResume.current = wasPlaying ? url : undefined;
        },
      }),
    );
  if (!uri) {
    return (
      <View style={styles.cover}>
        <TouchableOpacity onPress={() => start(setUri)} accessibilityLabel="播放视频">
          <Image source={images.play} isNoDefault style={styles.play} />
        </TouchableOpacity>
      </View>
    );
  }
  return (
    <Suspense fallback={null}>
      {isShown && <VideoStatusBar />}
      <InlineVideo
        uri={uri}
        startAt={startAt}
        isShown={isShown}
        onFailure={() => setUri(undefined)}
        onFullScreen={openFullScreen}
      />
    </Suspense>
  );
}

const styles = createStyles({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  play: { width: 66, height: 66 },
});
