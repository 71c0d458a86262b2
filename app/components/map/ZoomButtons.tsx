import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { View } from 'react-native';

const MIN_ZOOM = 4;
const MAX_ZOOM = 17;

interface ZoomButtonsProps {
  zoom: number;
  onChange: (zoom: number) => void;
}

export const ZoomButtons = ({ zoom, onChange }: ZoomButtonsProps) => (
  <View style={styles.buttons}>
    <TouchableOpacity
      style={styles.button}
      accessibilityLabel="放大"
      onPress={() => onChange(Math.min(zoom + 1, MAX_ZOOM))}
    >
      <Text style={font.headline}>+</Text>
    </TouchableOpacity>
    <TouchableOpacity
      style={styles.button}
      accessibilityLabel="缩小"
      onPress={() => onChange(Math.max(zoom - 1, MIN_ZOOM))}
    >
      <Text style={font.headline}>−</Text>
    </TouchableOpacity>
  </View>
);

const styles = createStyles({
  buttons: {
    position: 'absolute',
    right: space.md,
    bottom: space.md,
    borderRadius: theme.radius_sm,
    backgroundColor: colors.white,
  },
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
});
