import { PreloadedImage } from 'app/core/device/PreloadedImage';
import { useHasElapsed } from 'app/core/useHasElapsed';
import { useEffect, useId, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Circle, ClipPath, Defs, G, Image, Rect, Svg, Text } from 'react-native-svg';
import { POSTER_RADIUS, POSTER_SCALE, type PosterDrawing, type PosterPicture } from './posterDrawing';

export interface PosterCanvasProps {
  drawing: PosterDrawing;
  /** Gets the finished picture, a PNG as Base64. */
  onDrawn: (base64: string) => void;
  onFailure: (failure: unknown) => void;
}

/** A picture that takes longer is left out. */
const TIMEOUT_MS = 10_000;

/**
 * Draws the poster out of sight and hands over the picture. The drawing doesn't tell when its pictures are there, so
 * they are loaded before it begins.
 */
export function PosterCanvas({ drawing, onDrawn, onFailure }: PosterCanvasProps) {
  const pictures = drawing.shapes.filter((shape) => shape.kind === 'picture');
  const [isThere, setIsThere] = useState<Partial<Record<string, boolean>>>({});
  const isLate = useHasElapsed(TIMEOUT_MS);
  const isReady = isLate || pictures.every(({ address }) => isThere[address] !== undefined);
  const isWorthless = isReady && pictures.some(({ address, isNeeded }) => isNeeded && !isThere[address]);
  const newest = useRef(onFailure);
  newest.current = onFailure;
  useEffect(() => {
    if (isWorthless) newest.current('a picture that it needs is lost');
  }, [isWorthless]);

  const shapes = drawing.shapes.filter((shape) => shape.kind === 'text' || isThere[shape.address]);
  return (
    <View style={styles.hidden} pointerEvents="none">
      {[...new Set(pictures.map(({ address }) => address))].map((address) => (
        <PreloadedImage
          key={address}
          address={address}
          onEnd={(found) => setIsThere((known) => ({ ...known, [address]: found }))}
        />
      ))}
      {isReady && !isWorthless && <Drawing drawing={{ ...drawing, shapes }} onDrawn={onDrawn} />}
    </View>
  );
}

function Drawing({ drawing, onDrawn }: Pick<PosterCanvasProps, 'drawing' | 'onDrawn'>) {
  const surface = useRef<Svg>(null);
  const { width, height, shapes } = drawing;
  const size = { width: width * POSTER_SCALE, height: height * POSTER_SCALE };
  return (
    <Svg
      ref={surface}
      width={width}
      height={height}
      viewBox={`0 0 ${width} ${height}`}
      onLayout={() => surface.current?.toDataURL(onDrawn, size)}
    >
      <Defs>
        <ClipPath id="poster">
          <Rect width={width} height={height} rx={POSTER_RADIUS} />
        </ClipPath>
      </Defs>
      <G clipPath="url(#poster)">
        <Rect width={width} height={height} fill="#ffffff" />
        {shapes.map((shape, index) =>
          shape.kind === 'picture' ? (
            // biome-ignore lint/suspicious/noArrayIndexKey: a drawing never changes
            <Picture key={index} {...shape} />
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

function Picture({ address, left, top, width, height, fit }: PosterPicture) {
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
        href={address}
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
