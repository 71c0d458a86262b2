import { completeImageUrl, formatCdn, type ImageFit } from 'app/core/imageUrl';
import loadingImage from 'app/images/loadingImage.png';
import { type ReactNode, useState } from 'react';
import {
  type ImageStyle,
  type LayoutChangeEvent,
  PixelRatio,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import type { NativeImageProps } from './NativeImage';
import { RetryingImage } from './RetryingImage';
import { useHeightPending } from './useHeightPending';
import { useImageProportion } from './useImageProportion';

/** A picture of the app's own, or the address of one. `notCdn` loads the address unchanged. */
export type ImageSource = number | { uri?: string | null; notCdn?: boolean };

export interface ImageProps
  extends Omit<NativeImageProps, 'source' | 'style' | 'placeholder' | 'contentFit' | 'resizeMode'> {
  source?: ImageSource;
  /** The size to ask the image service for; without it the size in which the picture is shown. */
  width?: number;
  height?: number;
  quality?: number;
  format?: string;
  mode?: ImageFit;
  resizeMode?: 'contain' | 'cover' | 'stretch' | 'center';
  /** Leaves the place empty while the picture loads. */
  isNoDefault?: boolean;
  style?: StyleProp<ImageStyle>;
  /** Stand before the picture. */
  children?: ReactNode;
}

const fits = { contain: 'contain', cover: 'cover', stretch: 'fill', center: 'none' } as const;

/** The app's picture: asked for in the size shown, kept for good, with a quiet stand-in until it is there. */
export function Image({
  source,
  width,
  height,
  quality,
  format,
  mode,
  resizeMode = 'contain',
  isNoDefault = false,
  style,
  children,
  onLayout,
  ...props
}: ImageProps) {
  const [measured, setMeasured] = useState<{ width: number; height: number }>();
  const box = StyleSheet.flatten(style) ?? {};
  const askedWidth = width ?? lengthOf(box.width) ?? measured?.width;
  const askedHeight = height ?? lengthOf(box.height) ?? measured?.height;
  const isSizeKnown = askedWidth !== undefined && askedHeight !== undefined;

  const addressOf = ({ uri, notCdn }: Exclude<ImageSource, number>) => {
    if (!uri) return undefined;
    if (notCdn) return completeImageUrl(uri);
    if (!isSizeKnown) return undefined;
    const [wide, high] = [devicePixels(askedWidth), devicePixels(askedHeight)];
    const part = Math.min(1, HIGHEST / high);
    return formatCdn(uri, wide * part, high * part, quality, format, mode);
  };
  const measure = (event: LayoutChangeEvent) => {
    const { layout } = event.nativeEvent;
    if (layout.width > 0) setMeasured(layout);
    onLayout?.(event);
  };
  // Most pictures have a size: a list needn't hear of each of them.
  const listener = isSizeKnown ? onLayout : measure;
  const address = typeof source === 'object' ? addressOf(source) : source;
  const isMeasuring = !address && typeof source === 'object' && !!source.uri;

  const shown = {
    cachePolicy: 'memory-disk',
    ...props,
    source: address,
    placeholder: isNoDefault || isMeasuring ? undefined : loadingImage,
    placeholderContentFit: 'cover',
    contentFit: fits[resizeMode],
  } as const;
  if (!children) return <RetryingImage {...shown} style={style} onLayout={listener} />;
  return (
    <View style={style as StyleProp<ViewStyle>} onLayout={listener}>
      <RetryingImage {...shown} style={StyleSheet.absoluteFill} />
      {children}
    </View>
  );
}

const lengthOf = (value: unknown) => (typeof value === 'number' ? value : undefined);
const devicePixels = (length: number) => Math.trunc(length) * (PixelRatio.get() || 2);

/** In device pixels. Many cheap phones draw nothing of a picture that is higher. */
const HIGHEST = 4096;
const mostWidth = (proportion = 1) => HIGHEST / proportion / (PixelRatio.get() || 2);

/** In device pixels: wide enough to tell the height to a pixel. */
const SMALL_COPY = 200;

interface AutoHeightProps extends Omit<ImageProps, 'width' | 'height'> {
  width: number;
  /** Held until the picture's own proportions are known. */
  height?: number;
}

/** As wide as told and as high as the picture's proportions make it. */
function AutoHeight({ source, width, height = 0, style, ...props }: AutoHeightProps) {
  const { uri, notCdn } = typeof source === 'object' ? source : {};
  // A small copy is there sooner, and has the same proportions.
  const address = uri && (notCdn ? completeImageUrl(uri) : formatCdn(uri, SMALL_COPY));
  const proportion = useImageProportion(address || undefined);
  useHeightPending(!!address && proportion === undefined && height === 0);
  const most = mostWidth(proportion);
  return (
    <Image
      {...props}
      // Too high a picture comes smaller, also where it was wanted as it is.
      source={uri && width > most ? { uri } : source}
      width={Math.min(width, most)}
      height={0}
      style={[style, { height: proportion ? width * proportion : height }]}
    />
  );
}

Image.AutoHeight = AutoHeight;
