import { Iconfont } from 'app/components/kit/Iconfont';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { colors, theme } from 'app/components/style/theme';

/** Restarts a video that has ended. */
export const ReplayButton = ({ onPress }: { onPress: () => void }) => (
  <TouchableOpacity style={styles.button} onPress={onPress} accessibilityLabel="重播">
    <Iconfont type="set-repeat" size={24} color={colors.white} />
  </TouchableOpacity>
);

const styles = createStyles({
  button: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius_sm,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
});
