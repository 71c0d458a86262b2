import { readImageSize } from 'app/core/device/imageSize';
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

/** Only a picture that can be had reports that it is drawn. */
async function isThere(shape: PosterDrawing['shapes'][number]): Promise<boolean> {
  if (shape.kind === 'text') return true;
  try {
    await readImageSize(shape.address);
    return true;
  } catch (failure) {
    if (shape.isNeeded) throw failure;
    return false;
  }
}

async function withoutLostPictures({ shapes, ...drawing }: PosterDrawing): Promise<PosterDrawing> {
  const found = await Promise.all(shapes.map(isThere));
  return { ...drawing, shapes: shapes.filter((_, index) => found[index]) };
}

/** Draws the poster out of sight and hands over the picture. */
export function PosterCanvas({ drawing, onDrawn, onFailure }: PosterCanvasProps) {
  const [ready, setReady] = useState<PosterDrawing>();
  const surface = useRef<Svg>(null);
  const waiting = useRef(new Set<PosterPicture>());
  const events = useRef({ onDrawn, onFailure });
  events.current = { onDrawn, onFailure };

  useEffect(() => {
    let isWanted = true;
    withoutLostPictures(drawing).then(
      (complete) => {
        if (!isWanted) return;
        waiting.current = new Set(complete.shapes.filter((shape) => shape.kind === 'picture'));
        setReady(complete);
      },
      (failure) => isWanted && events.current.onFailure(failure),
    );
    return () => {
      isWanted = false;
    };
  }, [drawing]);

  const takePicture = () => {
    if (!ready || waiting.current.size > 0) return;
    const size = { width: ready.width * POSTER_SCALE, height: ready.height * POSTER_SCALE };
    surface.current?.toDataURL((base64) => events.current.onDrawn(base64), size);
  };
  const finish = (picture: PosterPicture) => {
    if (waiting.current.delete(picture)) takePicture();
  };

  if (!ready) return null;
  const { width, height, shapes } = ready;
  return (
    <View style={styles.hidden} pointerEvents="none">
      <Svg
        ref={surface}
        width={width}
        height={height}
        viewBox={`0 0 ${width} ${height}`}
        onLayout={takePicture}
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
              <Picture key={index} picture={shape} onLoad={() => finish(shape)} />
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
    </View>
  );
}

const proportions = { stretch: 'none', circle: 'xMidYMid slice', cover: 'xMidYMin slice' } as const;

function Picture({ picture, onLoad }: { picture: PosterPicture; onLoad: () => void }) {
  const id = useId();
  const { address, left, top, width, height, fit } = picture;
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
        onLoad={onLoad}
      />
    </>
  );
}

const styles = StyleSheet.create({ hidden: { position: 'absolute', opacity: 0 } });
