import { PreloadedImage } from 'app/core/device/PreloadedImage';
import { useHasElapsed } from 'app/core/useHasElapsed';
import { useEffect, useId, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Circle, ClipPath, Defs, G, Image, Rect, Svg, Text } from 'react-native-svg';
import { POSTER_RADIUS, POSTER_SCALE, type PosterDrawing, type PosterImage } from './createPosterDrawing';

export interface PosterCanvasProps {
  drawing: PosterDrawing;
  /** Called with the finished poster, a PNG as Base64. */
  onRendered: (base64: string) => void;
  onError: (error: unknown) => void;
}

/** How long to wait for the images. Those that take longer are left out. */
const TIMEOUT_MS = 10_000;

/**
 * Draws a poster off-screen and converts it to an image. Loads the poster's images first, because the SVG doesn't
 * report when they are visible.
 */
export function PosterCanvas({ drawing, onRendered, onError }: PosterCanvasProps) {
  const images = drawing.shapes.filter((shape) => shape.kind === 'image');
  const [loadedImages, setLoadedImages] = useState<Partial<Record<string, boolean>>>({});
  const isLate = useHasElapsed(TIMEOUT_MS);
  const isReady = isLate || images.every(({ url }) => loadedImages[url] !== undefined);
  const isUnusable = isReady && images.some(({ url, isRequired }) => isRequired && !loadedImages[url]);
  const latest = useRef(onError);
  latest.current = onError;
  useEffect(() => {
    if (isUnusable) latest.current('a required image failed to load');
  }, [isUnusable]);

  const shapes = drawing.shapes.filter((shape) => shape.kind === 'text' || loadedImages[shape.url]);
  return (
    <View style={styles.hidden} pointerEvents="none">
      {[...new Set(images.map(({ url }) => url))].map((url) => (
        <PreloadedImage
          key={url}
          url={url}
          onEnd={(found) => setLoadedImages((previous) => ({ ...previous, [url]: found }))}
        />
      ))}
      {isReady && !isUnusable && <Drawing drawing={{ ...drawing, shapes }} onRendered={onRendered} />}
    </View>
  );
}

function Drawing({ drawing, onRendered }: Pick<PosterCanvasProps, 'drawing' | 'onRendered'>) {
  const surface = useRef<Svg>(null);
  const { width, height, shapes } = drawing;
  const size = { width: width * POSTER_SCALE, height: height * POSTER_SCALE };
  return (
    <Svg
      ref={surface}
      width={width}
      height={height}
      viewBox={`0 0 ${width} ${height}`}
      onLayout={() => surface.current?.toDataURL(onRendered, size)}
    >
      <Defs>
        <ClipPath id="poster">
          <Rect width={width} height={height} rx={POSTER_RADIUS} />
        </ClipPath>
      </Defs>
      <G clipPath="url(#poster)">
        <Rect width={width} height={height} fill="#ffffff" />
        {shapes.map((shape, index) =>
          shape.kind === 'image' ? (
            // biome-ignore lint/suspicious/noArrayIndexKey: shapes have no ID and never change
            <PosterImageView key={index} {...shape} />
          ) : (
            shape.lines.map(({ text, baseline }) => (
              <Text
                key={baseline}
                x={shape.left}
                y={baseline}
                fontFamily="Arial"
                fontSize={shape.fontSize}
                fill={shape.color}
              >
                {text}
              </Text>
            ))
          ),
        )}
      </G>
    </Svg>
  );
}

const proportions = { stretch: 'none', circle: 'xMidYMid slice', cover: 'xMidYMin slice' } as const;

function PosterImageView({ url, left, top, width, height, fit }: PosterImage) {
  const id = useId();
  return (
    <>
      {fit === 'circle' && (
        <Defs>
          <ClipPath id={id}>
            <Circle cx={left + width / 2} cy={top + width / 2} r={width / 2} />
          </ClipPath>
        </Defs>
      )}
      <Image
        href={url}
        x={left}
        y={top}
        width={width}
        height={height}
        preserveAspectRatio={proportions[fit]}
        clipPath={fit === 'circle' ? `url(#${id})` : undefined}
      />
    </>
  );
}

const styles = StyleSheet.create({ hidden: { position: 'absolute', opacity: 0 } });
