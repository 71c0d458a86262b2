import { createStyles } from 'app/components/style/createStyles';
import type { CSSProperties, SyntheticEvent } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { NativeImageProps } from './NativeImage';

/** The bundler hands out the app's own pictures with their addresses. */
const addressOf = (source: unknown) =>
  typeof source === 'string' ? source : (source as { uri?: string } | undefined)?.uri;

/** In place of a picture that can't be had: a browser would draw a broken one over the stand-in. */
const NOTHING = 'data:image/gif;base64,R0lGODlhAQABAAAAACwAAAAAAQABAAA=';

/** The browser's own picture. While another one loads in its place it goes on showing what it has. */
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
  const address = addressOf(source);
  const standIn = addressOf(placeholder);
  const show = ({ currentTarget: picture }: PictureEvent) => {
    if (picture.src === NOTHING) return;
    picture.style.backgroundImage = 'none';
    const { src: url, naturalWidth: width, naturalHeight: height } = picture;
    if (address) onLoad?.({ cacheType: 'none', source: { url, width, height, mediaType: null } });
  };
  const fail = ({ currentTarget: picture }: PictureEvent) => {
    picture.src = NOTHING;
    onError?.({ error: `no picture at ${address}` });
  };
  return (
    <View {...props} style={[styles.box, style as StyleProp<ViewStyle>]}>
      {(address || standIn) && (
        <img
          key={recyclingKey}
          alt=""
          aria-label={accessibilityLabel}
          draggable={false}
          loading="lazy"
          src={address || standIn}
          style={{
            ...filling,
            objectFit: address ? contentFit : placeholderContentFit,
            backgroundImage: standIn && `url("${standIn}")`,
          }}
          onLoad={show}
          onError={fail}
        />
      )}
    </View>
  );
}

type PictureEvent = SyntheticEvent<HTMLImageElement>;

const filling: CSSProperties = {
  position: 'absolute',
  width: '100%',
  height: '100%',
  backgroundPosition: 'center',
  backgroundSize: 'cover',
};

const styles = createStyles({ box: { overflow: 'hidden' } });
