import { Dots } from 'app/components/item/Dots';
import { Iconfont } from 'app/components/kit/Iconfont';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { AppStatusBar } from 'app/core/device/AppStatusBar';
import { useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  useWindowDimensions,
  View,
} from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ZoomableImage } from './ZoomableImage';

interface ImageViewerProps {
  /** The URLs to load, including the image size. */
  urls: string[];
  /** Index of the image to show first. */
  index: number;
  backgroundColor: string;
  onLongPress?: (url: string) => void;
  onClose: () => void;
}

/** Images in full screen. The user can swipe between them and zoom in. Use `openImageViewer` to show it. */
export function ImageViewer({ urls, index, backgroundColor, onLongPress, onClose }: ImageViewerProps) {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const [active, setActive] = useState(index);
  const [isZoomed, setZoomed] = useState(false);
  const pages = useRef<ScrollView>(null);

  const updateActivePage = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setActive(Math.round(nativeEvent.contentOffset.x / width));
  const hasDarkBackground = backgroundColor !== colors.white;
  return (
    <GestureHandlerRootView style={{ width, height, backgroundColor }}>
      <AppStatusBar isOnBlack={hasDarkBackground} />
      <ScrollView
        ref={pages}
        horizontal
        pagingEnabled
        scrollEnabled={!isZoomed}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={updateActivePage}
        onLayout={() => pages.current?.scrollTo({ x: active * width, animated: false })}
      >
        {urls.map((url, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: an image may be in the list twice
          <View key={position} style={{ width, height }}>
            {Math.abs(position - active) <= 1 && (
              <ZoomableImage
                url={url}
                width={width}
                height={height}
                isActive={position === active}
                isZoomed={isZoomed}
                onZoom={setZoomed}
                onLongPress={onLongPress && (() => onLongPress(url))}
              />
            )}
          </View>
        ))}
      </ScrollView>
      <Dots list={urls} activeIndex={active} hasDarkBackground={hasDarkBackground} style={styles.dots} />
      <TouchableOpacity
        style={[styles.close, { top: top + 16 }]}
        hitSlop={12}
        onPress={onClose}
        accessibilityLabel="关闭"
      >
        <View style={styles.glyph}>
          <Iconfont type="ic-close" size={22} color={colors.white} />
        </View>
      </TouchableOpacity>
    </GestureHandlerRootView>
  );
}

const styles = createStyles({
  dots: { bottom: 100 },
  close: { position: 'absolute', right: 16 },
  /** A dark circle, so that the icon is visible on any background and image. */
  glyph: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: colors.maskPale,
  },
});
