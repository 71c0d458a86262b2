import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Toast } from 'app/components/overlay/Toast';
import { pickImages } from 'app/core/device/imagePicker';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { upload } from './upload';

interface UploadImagePickerProps {
  /** The maximum number of images, including those already uploaded. */
  maxLength?: number;
  /** How many images are already uploaded. */
  uploadedLength?: number;
  /** Called with the URL of each image, without "https:". */
  onUploaded: (url: string) => void;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  children?: ReactNode;
}

/** A button without a design of its own. It opens the album, and uploads the selected images. */
export function UploadImagePicker({
  maxLength = 1,
  uploadedLength = 0,
  onUploaded,
  ...props
}: UploadImagePickerProps) {
  const choose = async () => {
    const limit = maxLength - uploadedLength;
    const files = await pickImages({ source: 'album', limit }).catch(() => undefined);
    if (!files) return Toast.info('无法上传图片');
    if (files.length === 0) return Toast.info('取消上传图片');
    if (files.length > limit) return Toast.info(`最多上传${maxLength}个文件，请重新选择！`);
    await upload(files, (url) => onUploaded(url.replace(/^https?:/, '')));
  };
  return <TouchableOpacity {...props} onPress={choose} />;
}
