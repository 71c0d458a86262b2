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
/** Of the poster's canvas, drawn in a window as wide as that. */
const SHOWN_WIDTH = 331;
const MARGIN = 24;

interface PosterModalProps extends PosterSubject {
  onClose: () => void;
}

/** Draws a poster and offers it to friends and to the photo album. */
export function PosterModal({ onClose, ...subject }: PosterModalProps) {
  const dispatch = useDispatch();
  // The poster is that of the moment in which it was opened.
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

/** 1 while it is on, 0 otherwise, and everything between on the way. */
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
  /** The cross is a hole in the icon. */
  close: { position: 'absolute', borderRadius: 10, backgroundColor: colors.white },
});
