import { Image, type ImageSource } from 'app/components/kit/Image';
import { OptionalTouchable } from 'app/components/kit/OptionalTouchable';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import type { Coordinates } from './mercator';

export interface MarkerProps extends Coordinates {
  image: ImageSource;
  name: string;
  /** Shows the name above the marker. By default only screen readers announce it. */
  showName?: boolean;
  onPress?: () => unknown;
}

const SIZE = 44;

/** A marker on a map. The bottom center of its image is at the location. */
export const MapMarker = ({
  image,
  name,
  showName = false,
  onPress,
  left,
  top,
}: MarkerProps & { left: number; top: number }) => (
  <OptionalTouchable style={[styles.marker, { left: left - WIDTH / 2, top: top - HEIGHT }]} onPress={onPress}>
    {showName && (
      <Text allowFontScaling={false} style={styles.title}>
        {name}
      </Text>
    )}
    <Image source={image} isNoDefault style={styles.image} accessibilityLabel={showName ? undefined : name} />
  </OptionalTouchable>
);

const WIDTH = 160;
const HEIGHT = 76;

const styles = createStyles({
  marker: {
    position: 'absolute',
    width: WIDTH,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
  title: {
    ...font.small,
    marginBottom: space.xs,
    paddingHorizontal: space.sm,
    paddingVertical: space.xs,
    borderRadius: theme.radius_sm,
    backgroundColor: colors.white,
  },
  image: { width: SIZE, height: SIZE },
});
