import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'app/components/kit/Text';
import { Toast } from 'app/components/overlay/Toast';
import { type PickedImage, pickImages, resizeImage, type UploadImage } from 'app/core/device/imagePicker';
import { uploadImage } from 'app/services/upload';
import { UploadImagePicker } from './UploadImagePicker';
import { warnIfUploading } from './upload';

jest.mock('app/core/device/imagePicker');
jest.mock('app/services/upload');

const toFile = (name: string) => ({ uri: name }) as PickedImage;

async function pick(files: string[], { maxLength = 5, uploadedLength = 0 } = {}) {
  jest.mocked(pickImages).mockResolvedValue(files.map(toFile));
  jest.mocked(resizeImage).mockImplementation(async ({ uri }) => ({ name: uri }) as UploadImage);
  jest.mocked(uploadImage).mockImplementation(async ({ name }) => {
    if (name === 'broken') throw new Error('no network');
    return `https://img.example/${name}`;
  });
  const onUploaded = jest.fn();
  render(
    <UploadImagePicker maxLength={maxLength} uploadedLength={uploadedLength} onUploaded={onUploaded}>
      <Text>添加</Text>
    </UploadImagePicker>,
  );
  await act(async () => void fireEvent.press(screen.getByText('添加')));
  return onUploaded.mock.calls.flat();
}

test('uploads images in the order in which they were selected', async () => {
  expect(await pick(['a', 'b'])).toEqual(['//img.example/a', '//img.example/b']);
});

test('shows an error if an upload fails, keeps the previous images and skips the remaining ones', async () => {
  const fail = jest.spyOn(Toast, 'fail');
  expect(await pick(['a', 'broken', 'c'])).toEqual(['//img.example/a']);
  expect(fail).toHaveBeenCalledWith('图片上传失败');
});

test('`warnIfUploading` returns true until all uploads have ended, even if the last one fails', async () => {
  const seen: boolean[] = [];
  const uploadAndCheck = async () => {
    seen.push(warnIfUploading());
    if (seen.length === 2) throw new Error('no network');
    return 'https://img.example/a';
  };
  jest.mocked(pickImages).mockResolvedValue([toFile('a'), toFile('b')]);
  jest.mocked(uploadImage).mockImplementation(uploadAndCheck);
  render(
    <UploadImagePicker maxLength={5} onUploaded={() => {}}>
      <Text>添加</Text>
    </UploadImagePicker>,
  );
  await act(async () => void fireEvent.press(screen.getByText('添加')));
  expect([...seen, warnIfUploading()]).toEqual([true, true, false]);
});

test('rejects the whole selection if it exceeds the maximum number of images', async () => {
  const info = jest.spyOn(Toast, 'info');
  expect(await pick(['a', 'b', 'c', 'd'], { uploadedLength: 3 })).toEqual([]);
  expect(info).toHaveBeenCalledWith('最多上传5个文件，请重新选择！');
});
