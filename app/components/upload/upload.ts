import { Toast } from 'app/components/overlay/Toast';
import { type PictureFile, resizeImage } from 'app/core/device/imagePicker';
import { getErrorMessage } from 'app/core/http/getErrorMessage';
import { uploadImage } from 'app/services/upload';

const MAX_SIDE = 500;

let uploadCount = 0;

const showUploading = () => Toast.loading('图片上传中...');

/** Whether chosen pictures are still on their way, and says so: a form that is sent now would leave them behind. */
export function warnIfUploading(): boolean {
  if (uploadCount > 0) showUploading();
  return uploadCount > 0;
}

/**
 * Uploads the pictures one after the other and hands on the address of each. The first failure is shown and ends it; what
 * was uploaded before stays.
 */
export async function upload(files: readonly PictureFile[], onUploaded: (url: string) => void) {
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
