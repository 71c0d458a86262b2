import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { MapMarker, type MarkerProps } from './MapMarker';
import { MapTiles } from './MapTiles';
import { type Coordinates, toPoint } from './mercator';
import { useMapDrag } from './useMapDrag';
import { ZoomButtons } from './ZoomButtons';

interface MapViewProps {
  /** When this changes, the map moves to the new center. */
  center: Coordinates;
  zoom: number;
  markers: readonly (MarkerProps & { key: string })[];
}

/** A map with markers, which the user can drag and zoom. */
export function MapView({ center, zoom: firstZoom, markers }: MapViewProps) {
  const [size, setSize] = useState({ width: 0, height: 0 });
  const [zoom, setZoom] = useState(firstZoom);
  const { middle, panHandlers, transform } = useMapDrag(center, zoom);
  const corner = { x: middle.x - size.width / 2, y: middle.y - size.height / 2 };
  return (
    <View
      {...panHandlers}
      style={styles.map}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      role="region"
      accessibilityLabel="地图"
    >
      {size.width > 0 && (
        <Animated.View style={[StyleSheet.absoluteFill, { transform }]}>
          <MapTiles center={middle} size={size} zoom={zoom} />
          {markers.map(({ key, ...marker }) => {
            const { x, y } = toPoint(marker, zoom);
            return <MapMarker key={key} {...marker} left={x - corner.x} top={y - corner.y} />;
          })}
        </Animated.View>
      )}
      <ZoomButtons zoom={zoom} onChange={setZoom} />
    </View>
  );
}

const styles = createStyles({
  map: { flex: 1, overflow: 'hidden', backgroundColor: colors.line },
});
