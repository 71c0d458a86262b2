import { Iconfont } from 'app/components/kit/Iconfont';
import { Image, type ImageSource } from 'app/components/kit/Image';
import { OptionalTouchable } from 'app/components/kit/OptionalTouchable';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { UploadImagePicker } from './UploadImagePicker';

interface MultiImagePickerProps {
  images: readonly { url: string }[];
  maxLength?: number;
  /** Shown on the upload tile while there are no images. */
  emptyTip?: string;
  /** Called with the URL of each new image. */
  onUpload: (url: string) => void;
  onDelete: (position: number) => void;
  /** Called when the user presses an image. */
  onView?: (url: string) => void;
  /** Prevents the user from deleting images. */
  disableDelete?: boolean;
  /** An example image, shown on the upload tile. */
  sample?: ImageSource;
  style?: StyleProp<ViewStyle>;
}

/** The images of a form, which the user can view and delete, with a tile for uploading more. */
export function MultiImagePicker({
  images,
  maxLength = 5,
  emptyTip,
  onUpload,
  onDelete,
  onView,
  disableDelete = false,
  sample,
  style,
}: MultiImagePickerProps) {
  const count = images.length;
  return (
    <View style={[styles.grid, style]}>
      {images.map(({ url }, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an image can be in the list twice
        <View key={position}>
          <OptionalTouchable onPress={onView && (() => onView(url))} accessibilityLabel="查看图片">
            <Image source={{ uri: url }} resizeMode="cover" style={styles.tile} />
          </OptionalTouchable>
          {!disableDelete && (
            <TouchableOpacity
              style={styles.remove}
              hitSlop={TAP_SLOP}
              onPress={() => onDelete(position)}
              accessibilityLabel="删除图片"
            >
              <View style={styles.badge}>
                <Iconfont type="ic-close" size={10} color={colors.white} />
              </View>
            </TouchableOpacity>
          )}
        </View>
      ))}
      {count < maxLength && (
        <UploadImagePicker
          style={sample ? styles.sample : [styles.tile, styles.add]}
          maxLength={maxLength}
          uploadedLength={count}
          onUploaded={onUpload}
          accessibilityLabel={sample && emptyTip ? emptyTip : '添加照片'}
        >
          {sample ? (
            <Image source={sample} resizeMode="cover" style={styles.tile} />
          ) : (
            <Iconfont type="paizhao" size={24} color={colors.inkFaint} />
          )}
          <Text style={font.note}>{(count === 0 && emptyTip) || `${count}/${maxLength}`}</Text>
        </UploadImagePicker>
      )}
    </View>
  );
}

const TAP_SLOP = 10;

const styles = createStyles({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: space.md },
  tile: {
    width: 72,
    height: 72,
    borderWidth: 1,
    borderColor: colors.inkOff,
    borderRadius: theme.radius_sm,
  },
  remove: { position: 'absolute', top: 0, right: 0, width: 24, height: 24, alignItems: 'flex-end' },
  badge: {
    width: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.inkFaint,
  },
  sample: { alignItems: 'center', gap: space.sm },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    borderStyle: 'dashed',
    backgroundColor: colors.background,
  },
});
