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

/** A bundled image, or the URL of an image. `notCdn` loads the original instead of a version in the displayed size. */
export type ImageSource = number | { uri?: string | null; notCdn?: boolean };

export interface ImageProps
  extends Omit<NativeImageProps, 'source' | 'style' | 'placeholder' | 'contentFit' | 'resizeMode'> {
  source?: ImageSource;
  /** The size to request from the image service. By default the size in which the image is displayed. */
  width?: number;
  height?: number;
  /** JPEG quality from 1 to 100. By default the image service decides. */
  quality?: number;
  format?: string;
  /** How the image service resizes the image. By default to exactly the requested size. */
  mode?: ImageFit;
  /** How the image fills its view. By default `contain`. */
  resizeMode?: 'contain' | 'cover' | 'stretch' | 'center';
  /** Shows nothing while the image loads. By default there is a gray placeholder. */
  isNoDefault?: boolean;
  style?: StyleProp<ImageStyle>;
  /** Shown on top of the image. */
  children?: ReactNode;
}

const fits = { contain: 'contain', cover: 'cover', stretch: 'fill', center: 'none' } as const;

/**
 * The app's image component. It requests the image in the displayed size, caches it on the device, and shows a
 * placeholder while loading.
 */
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
  // Don't listen for the layout of images with a known size, because long lists have many of them.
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

/** Maximum height in device pixels. Many low-end phones don't show taller images. */
const MAX_HEIGHT = 4096;
const getMaxWidth = (proportion = 1) => MAX_HEIGHT / proportion / (PixelRatio.get() || 2);

/**
 * Width in device pixels of the copy that is used to measure an image. It is large enough to calculate the height to a
 * pixel.
 */
const THUMBNAIL_WIDTH = 200;

interface AutoHeightProps extends Omit<ImageProps, 'width' | 'height'> {
  width: number;
  /** The height to reserve until the image's proportions are known. By default 0. */
  height?: number;
}

/** An image with a fixed width, whose height follows from its proportions. */
function AutoHeight({ source, width, height = 0, style, ...props }: AutoHeightProps) {
  const { uri, notCdn } = typeof source === 'object' ? source : {};
  // Measure a small copy, because it loads faster and has the same proportions.
  const url = uri && (notCdn ? completeImageUrl(uri) : formatCdn(uri, THUMBNAIL_WIDTH));
  const proportion = useImageProportion(url || undefined);
  useHeightPending(!!url && proportion === undefined && height === 0);
  const maxWidth = getMaxWidth(proportion);
  return (
    <Image
      {...props}
      // Request a smaller version if the image is too tall, even if `notCdn` is set.
      source={uri && width > maxWidth ? { uri } : source}
      width={Math.min(width, maxWidth)}
      height={0}
      style={[style, { height: proportion ? width * proportion : height }]}
    />
  );
}

Image.AutoHeight = AutoHeight;
