import { openImageViewer } from 'app/components/imageViewer/openImageViewer';
import { Image, type ImageSource } from 'app/components/kit/Image';
import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Toast } from 'app/components/overlay/Toast';
import { showModalQueue } from 'app/components/sheet/showModalQueue';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space, theme } from 'app/components/style/theme';
import type { UploadImage } from 'app/core/device/imagePicker';
import { images } from 'app/images';
import { uploadImage } from 'app/services/upload';
import { useState } from 'react';
import { View } from 'react-native';
import { SelectPickMethod } from './SelectPickMethod';

interface AntdImagePickerProps {
  /** URL of the initial image. */
  backgroundImage?: string;
  /** An example, shown until there is an image. */
  defaultImage?: ImageSource;
  title?: string;
  /** Lets the user only view the image. */
  disabled?: boolean;
  /** Called with the URL of the new image. */
  onUploaded?: (imageUrl: string) => void;
  onRemoved?: () => void;
  /** Returns the URLs of all images that the user can swipe through in the image viewer. */
  onPreview?: () => (string | undefined)[];
}

/** A tile for a single image, which the user can upload, view and delete. */
export function AntdImagePicker({
  backgroundImage,
  defaultImage = images['not-found'],
  title,
  disabled = false,
  onUploaded,
  onRemoved,
  onPreview,
}: AntdImagePickerProps) {
  const [imageUrl, setImageUrl] = useState(backgroundImage);
  const [isUploading, setUploading] = useState(false);

  const upload = async (image: UploadImage) => {
    setUploading(true);
    Toast.loading('正在上传至云端...');
    try {
      const uploaded = (await uploadImage(image)).replace(/^(?!http)/, 'https:');
      setImageUrl(uploaded);
      onUploaded?.(uploaded);
      Toast.success('上传成功');
    } catch {
      Toast.fail('上传失败');
    }
    setUploading(false);
  };
  const choose = () =>
    showModalQueue({ renderContent: ({ hide }) => <SelectPickMethod onSelect={upload} onClose={hide} /> });
  const preview = (currentUrl: string) => {
    const imageUrls = onPreview?.().filter((url) => url !== undefined) ?? [currentUrl];
    openImageViewer({ imageUrls, index: imageUrls.indexOf(currentUrl), backgroundColor: colors.mask });
  };
  const remove = () => {
    setImageUrl(undefined);
    onRemoved?.();
    Toast.info('删除成功');
  };

  return (
    <View style={styles.picker}>
      <View>
        <TouchableOpacity
          disabled={isUploading || (disabled && !imageUrl)}
          onPress={() => (imageUrl ? preview(imageUrl) : choose())}
          accessibilityLabel={title}
        >
          <Image
            source={imageUrl ? { uri: imageUrl } : defaultImage}
            resizeMode="cover"
            style={styles.tile}
          />
        </TouchableOpacity>
        {imageUrl && !disabled && (
          <TouchableOpacity
            style={styles.remove}
            hitSlop={TAP_SLOP}
            onPress={remove}
            accessibilityLabel="删除图片"
          >
            <Svg type="guanbi_haibao" width={20} height={20} replacedfill="#777777" newfill="#929292" />
          </TouchableOpacity>
        )}
      </View>
      {title !== undefined && <Text style={styles.title}>{title}</Text>}
    </View>
  );
}

const TAP_SLOP = 12;

const styles = createStyles({
  picker: { alignItems: 'center' },
  tile: { width: 72, height: 72, borderRadius: theme.radius_sm, backgroundColor: colors.background },
  /** White background for the icon, whose cross is transparent. */
  remove: {
    position: 'absolute',
    top: -space.sm,
    right: -space.sm,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  title: { marginTop: space.xs, color: colors.inkSoft },
});
