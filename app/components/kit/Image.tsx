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
import { useHeightPending } from '../loading/useHeightPending';
import type { NativeImageProps } from './NativeImage';
import { RetryingImage } from './RetryingImage';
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
  const requestedWidth = width ?? toNumber(box.width) ?? measured?.width;
  const requestedHeight = height ?? toNumber(box.height) ?? measured?.height;
  const hasSize = requestedWidth !== undefined && requestedHeight !== undefined;

  const getImageUrl = ({ uri, notCdn }: Exclude<ImageSource, number>) => {
    if (!uri) return undefined;
    if (notCdn) return completeImageUrl(uri);
    if (!hasSize) return undefined;
    const [pixelWidth, pixelHeight] = [devicePixels(requestedWidth), devicePixels(requestedHeight)];
    const ratio = Math.min(1, MAX_HEIGHT / pixelHeight);
    return formatCdn(uri, pixelWidth * ratio, pixelHeight * ratio, quality, format, mode);
  };
  const measure = (event: LayoutChangeEvent) => {
    const { layout } = event.nativeEvent;
    if (layout.width > 0) setMeasured(layout);
    onLayout?.(event);
  };
  // Most pictures have a size: a list needn't hear of each of them.
  const listener = hasSize ? onLayout : measure;
  const url = typeof source === 'object' ? getImageUrl(source) : source;
  const isMeasuring = !url && typeof source === 'object' && !!source.uri;

  const imageProps = {
    cachePolicy: 'memory-disk',
    ...props,
    source: url,
    placeholder: isNoDefault || isMeasuring ? undefined : loadingImage,
    placeholderContentFit: 'cover',
    contentFit: fits[resizeMode],
  } as const;
  if (!children) return <RetryingImage {...imageProps} style={style} onLayout={listener} />;
  return (
    <View style={style as StyleProp<ViewStyle>} onLayout={listener}>
      <RetryingImage {...imageProps} style={StyleSheet.absoluteFill} />
      {children}
    </View>
  );
}

const toNumber = (value: unknown) => (typeof value === 'number' ? value : undefined);
const devicePixels = (length: number) => Math.trunc(length) * (PixelRatio.get() || 2);

/** In device pixels. Many cheap phones draw nothing of a picture that is higher. */
const MAX_HEIGHT = 4096;
const getMaxWidth = (proportion = 1) => MAX_HEIGHT / proportion / (PixelRatio.get() || 2);

/** In device pixels: wide enough to tell the height to a pixel. */
const THUMBNAIL_WIDTH = 200;

interface AutoHeightProps extends Omit<ImageProps, 'width' | 'height'> {
  width: number;
  /** Held until the picture's own proportions are known. */
  height?: number;
}

/** As wide as told and as high as the picture's proportions make it. */
function AutoHeight({ source, width, height = 0, style, ...props }: AutoHeightProps) {
  const { uri, notCdn } = typeof source === 'object' ? source : {};
  // A small copy is there sooner, and has the same proportions.
  const url = uri && (notCdn ? completeImageUrl(uri) : formatCdn(uri, THUMBNAIL_WIDTH));
  const proportion = useImageProportion(url || undefined);
  useHeightPending(!!url && proportion === undefined && height === 0);
  const maxWidth = getMaxWidth(proportion);
  return (
    <Image
      {...props}
      // Too high a picture comes smaller, also where it was wanted as it is.
      source={uri && width > maxWidth ? { uri } : source}
      width={Math.min(width, maxWidth)}
      height={0}
      style={[style, { height: proportion ? width * proportion : height }]}
    />
  );
}

Image.AutoHeight = AutoHeight;
