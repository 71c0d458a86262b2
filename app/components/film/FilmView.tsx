import { VideoView, type VideoViewProps } from 'expo-video';

/** A film without controls. On an iPhone too it plays in its place. */
export const FilmView = (props: Pick<VideoViewProps, 'player' | 'style'>) => (
  <VideoView nativeControls={false} contentFit="contain" surfaceType="textureView" playsInline {...props} />
);
