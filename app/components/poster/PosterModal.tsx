import { Image } from 'app/components/kit/Image';
import { Svg } from 'app/components/kit/Svg';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Toast } from 'app/components/overlay/Toast';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useNativeDriver } from 'app/core/device/nativeDriver';
import { useRequest } from 'app/core/loading/useRequest';
import { useDispatch } from 'app/core/store/hooks';
import { useCallback, useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Animated, useWindowDimensions, View } from 'react-native';
import { POSTER_WIDTH, type PosterDrawing } from './createPosterDrawing';
import { loadPoster, type PosterSubject } from './loadPoster';
import { PosterActions } from './PosterActions';
import { PosterCanvas } from './PosterCanvas';

const FADE_MS = 500;
const PANEL_MS = 300;
/** Width of the poster in a window that is `POSTER_WIDTH` wide. */
const SHOWN_WIDTH = 331;
const MARGIN = 24;

interface PosterModalProps extends PosterSubject {
  onClose: () => void;
}

/** Creates a poster, and lets the user share or save it. */
export function PosterModal({ onClose, ...subject }: PosterModalProps) {
  const dispatch = useDispatch();
  // Keep the data of the first render, so that the poster doesn't change while it is open.
  const initialSubject = useRef(subject).current;
  const { data: drawing, error } = useRequest(
    () => loadPoster(initialSubject, dispatch),
    [initialSubject, dispatch],
  );
  const [image, setImage] = useState<string>();
  const [hasPanel, setPanel] = useState(true);
  const panel = useAnimated(hasPanel, PANEL_MS);

  const fail = useCallback(
    (reason: unknown) => {
      console.log('poster', reason);
      Toast.info('海报生成失败');
      onClose();
    },
    [onClose],
  );
  useEffect(() => {
    if (error !== undefined) fail(error);
  }, [error, fail]);

  return (
    <View style={styles.window}>
      {!image && <ActivityIndicator size="large" color={colors.white} />}
      {drawing && !image && <PosterCanvas drawing={drawing} onRendered={setImage} onError={fail} />}
      {drawing && image && (
        <Poster
          drawing={drawing}
          image={image}
          panel={panel}
          onPress={() => setPanel(!hasPanel)}
          onClose={onClose}
        />
      )}
      <PosterActions image={image} panelProgress={panel} onDone={() => setPanel(false)} />
    </View>
  );
}

/** Returns a value that animates to 1 if `isOn` is true, and to 0 if it is false. */
function useAnimated(isOn: boolean, duration: number, from = isOn) {
  const value = useRef(new Animated.Value(from ? 1 : 0)).current;
  useEffect(() => {
    Animated.timing(value, { toValue: isOn ? 1 : 0, duration, useNativeDriver }).start();
  }, [value, isOn, duration]);
  return value;
}

interface PosterProps {
  drawing: PosterDrawing;
  image: string;
  panel: Animated.Value;
  onPress: () => void;
  onClose: () => void;
}

function Poster({ drawing, image, panel, onPress, onClose }: PosterProps) {
  const window = useWindowDimensions();
  const opacity = useAnimated(true, FADE_MS, false);
  const unit = window.width / POSTER_WIDTH;
  const width = SHOWN_WIDTH * unit;
  const height = (drawing.height * width) / drawing.width;
  const top = Math.max((window.height - height) / 2, MARGIN * unit);
  const translateY = panel.interpolate({ inputRange: [0, 1], outputRange: [0, -10] });
  const scale = panel.interpolate({ inputRange: [0, 1], outputRange: [1.02, 0.98] });
  return (
    <Animated.View style={[styles.poster, { top, opacity, transform: [{ translateY }, { scale }] }]}>
      <TouchableOpacity activeOpacity={1} onPress={onPress} accessibilityLabel="海报">
        <Image
          isNoDefault
          source={{ uri: `data:image/png;base64,${image}`, notCdn: true }}
          style={{ width, height }}
        />
      </TouchableOpacity>
      <TouchableOpacity
        style={[styles.close, { top: 16 * unit, right: 16 * unit }]}
        hitSlop={14}
        onPress={onClose}
        accessibilityLabel="关闭"
      >
        <Svg type="guanbi_haibao" width={20} height={20} />
      </TouchableOpacity>
    </Animated.View>
  );
}

const styles = createStyles({
  window: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  poster: { position: 'absolute' },
  /** White background for the icon, whose cross is transparent. */
  close: { position: 'absolute', borderRadius: 10, backgroundColor: colors.white },
});
