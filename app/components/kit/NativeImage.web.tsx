import { createStyles } from 'app/components/style/createStyles';
import type { CSSProperties, SyntheticEvent } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { NativeImageProps } from './NativeImage';

/** Returns the URL of an image. Metro resolves bundled images to objects with a `uri`. */
const getUri = (source: unknown) =>
  typeof source === 'string' ? source : (source as { uri?: string } | undefined)?.uri;

/**
 * Replaces an image that failed to load. Otherwise the browser would show its icon for broken images on top of the
 * placeholder.
 */
const TRANSPARENT_GIF = 'data:image/gif;base64,R0lGODlhAQABAAAAACwAAAAAAQABAAA=';

/**
 * Replaces expo-image on the web. If `source` changes, the previous image stays visible until the new one has loaded.
 */
export function NativeImage({
  source,
  placeholder,
  contentFit,
  placeholderContentFit,
  recyclingKey,
  accessibilityLabel,
  style,
  onLoad,
  onError,
  cachePolicy,
  ...props
}: NativeImageProps) {
  const sourceUrl = getUri(source);
  const placeholderUrl = getUri(placeholder);
  const show = ({ currentTarget: image }: ImageEvent) => {
    if (image.src === TRANSPARENT_GIF) return;
    image.style.backgroundImage = 'none';
    const { src: url, naturalWidth: width, naturalHeight: height } = image;
    if (sourceUrl) onLoad?.({ cacheType: 'none', source: { url, width, height, mediaType: null } });
  };
  const fail = ({ currentTarget: image }: ImageEvent) => {
    image.src = TRANSPARENT_GIF;
    onError?.({ error: `The image ${sourceUrl} didn't load` });
  };
  return (
    <View {...props} style={[styles.box, style as StyleProp<ViewStyle>]}>
      {(sourceUrl || placeholderUrl) && (
        <img
          key={recyclingKey}
          alt=""
          aria-label={accessibilityLabel}
          draggable={false}
          loading="lazy"
          src={sourceUrl || placeholderUrl}
          style={{
            ...fillStyle,
            objectFit: sourceUrl ? contentFit : placeholderContentFit,
            backgroundImage: placeholderUrl && `url("${placeholderUrl}")`,
          }}
          onLoad={show}
          onError={fail}
        />
      )}
    </View>
  );
}

type ImageEvent = SyntheticEvent<HTMLImageElement>;

const fillStyle: CSSProperties = {
  position: 'absolute',
  width: '100%',
  height: '100%',
  backgroundPosition: 'center',
  backgroundSize: 'cover',
};

const styles = createStyles({ box: { overflow: 'hidden' } });
