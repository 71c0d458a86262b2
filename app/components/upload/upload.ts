import { Toast } from 'app/components/overlay/Toast';
import { type PickedImage, resizeImage } from 'app/core/device/imagePicker';
import { getErrorMessage } from 'app/core/http/getErrorMessage';
import { uploadImage } from 'app/services/upload';

const MAX_SIDE = 500;

let uploadCount = 0;

const showUploading = () => Toast.loading('图片上传中...');

/**
 * Returns whether images are still uploading, and shows a message if so. Call this before submitting a form, because
 * these images would be missing.
 */
export function warnIfUploading(): boolean {
  if (uploadCount > 0) showUploading();
  return uploadCount > 0;
}

/**
 * Uploads the images one after the other, and calls `onUploaded` with the URL of each. After a failure it shows a
 * message and stops; images that were already uploaded are kept.
 */
export async function upload(files: readonly PickedImage[], onUploaded: (url: string) => void) {
  showUploading();
  uploadCount += 1;
  try {
    for (const [position, file] of files.entries()) {
      const url = await uploadImage(await resizeImage(file, MAX_SIDE));
      Toast.success(position === 0 ? '图片上传成功' : `第${position + 1}个图片上传成功`, 1);
      onUploaded(url);
    }
  } catch (error) {
    Toast.fail(getErrorMessage(error, '图片上传失败'));
  } finally {
    uploadCount -= 1;
  }
}
