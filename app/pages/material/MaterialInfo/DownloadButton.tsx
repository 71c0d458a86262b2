import { Svg } from 'app/components/kit/Svg';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';

interface DownloadButtonProps {
  /** Names the file, for screen readers. */
  label: string;
  onPress: () => void;
}

/** Download button in the top right corner of an image or video. */
export const DownloadButton = ({ label, onPress }: DownloadButtonProps) => (
  <TouchableOpacity
    style={styles.button}
    hitSlop={space.sm}
    onPress={onPress}
    accessibilityLabel={`下载${label}`}
  >
    <Svg type="material_download" width={24} height={24} />
  </TouchableOpacity>
);

const styles = createStyles({
  button: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
