import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Toast } from 'app/components/overlay/Toast';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import type { UploadImage } from 'app/core/device/imagePicker';
import { images } from 'app/images';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ImagePickError, pickImage } from './pickImage';

const sources = [
  { source: 'album', name: '照片', icon: images['pick-image'] },
  { source: 'camera', name: '拍摄', icon: images['pick-camera'] },
] as const;

interface SelectPickMethodProps {
  /** Called with the image after the sheet has closed. */
  onSelect: (image: UploadImage) => void;
  onClose: () => void;
}

/** Bottom sheet for choosing between the album and the camera. */
export function SelectPickMethod({ onSelect, onClose }: SelectPickMethodProps) {
  const { bottom } = useSafeAreaInsets();
  const pick = async (source: 'album' | 'camera') => {
    try {
      const image = await pickImage({ source });
      onClose();
      if (image) onSelect(image);
    } catch (error) {
      onClose();
      if (!(error instanceof ImagePickError)) throw error;
      Toast.info(error.message);
    }
  };
  return (
    <View style={[styles.sheet, { paddingBottom: bottom + space.lg }]}>
      <View style={[styles.box, styles.sources]}>
        {sources.map(({ source, name, icon }) => (
          <TouchableOpacity key={source} style={styles.source} onPress={() => pick(source)}>
            <Image source={icon} style={styles.icon} />
            <Text style={font.note}>{name}</Text>
          </TouchableOpacity>
        ))}
      </View>
      <TouchableOpacity style={styles.box} onPress={onClose}>
        <Text style={styles.cancel}>取消</Text>
      </TouchableOpacity>
    </View>
  );
}

const styles = createStyles({
  sheet: { gap: space.lg, paddingHorizontal: space.lg },
  box: { padding: space.md, borderRadius: theme.radius_lg, backgroundColor: colors.white },
  sources: { flexDirection: 'row', justifyContent: 'space-evenly' },
  source: { alignItems: 'center', gap: space.xs, paddingHorizontal: space.lg },
  icon: { width: 30, height: 30 },
  cancel: { fontSize: 16, lineHeight: 22, textAlign: 'center' },
});
