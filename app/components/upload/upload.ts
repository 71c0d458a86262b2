import { Toast } from 'app/components/kit/Toast';
import { type PictureFile, shrinkPicture } from 'app/core/device/pictures';
import { errorMessageOf } from 'app/core/http/errorMessageOf';
import { uploadPicture } from 'app/services/upload';

const SIDE = 500;

let running = 0;

const tellRunning = () => Toast.loading('图片上传中...');

/** Whether chosen pictures are still on their way, and says so: a form that is sent now would leave them behind. */
export function waitsForPictures(): boolean {
  if (running > 0) tellRunning();
  return running > 0;
}

/**
 * Uploads the pictures one after the other and hands on the address of each. The first failure is shown and ends it; what
 * was uploaded before stays.
 */
export async function upload(files: readonly PictureFile[], onUploaded: (address: string) => void) {
  tellRunning();
  running += 1;
  try {
    for (const [position, file] of files.entries()) {
      const address = await uploadPicture(await shrinkPicture(file, SIDE));
      Toast.success(position === 0 ? '图片上传成功' : `第${position + 1}个图片上传成功`, 1);
      onUploaded(address);
    }
  } catch (failure) {
    Toast.fail(errorMessageOf(failure, '图片上传失败'));
  } finally {
    running -= 1;
  }
}
