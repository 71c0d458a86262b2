import { ImageManipulator } from 'expo-image-manipulator';
import { resizeImage } from './imagePicker';

jest.mock('expo-image-manipulator', () => ({ ImageManipulator: { manipulate: jest.fn() }, SaveFormat: {} }));

test.each([
  [{ fileName: 'IMG_1.HEIC' }, 'IMG_1.jpg'],
  [{ uri: 'content://media/external/17' }, '17.jpg'],
])('names the JPEG after the original file: %p becomes %s', async (asset, name) => {
  const rendered = { saveAsync: async () => ({ base64: 'AAAA' }), release() {} };
  const manipulation = { renderAsync: async () => rendered, release() {} };
  jest.mocked(ImageManipulator.manipulate).mockReturnValue(manipulation as never);
  const file = { uri: 'file:///cache/1.heic', width: 10, height: 10, ...asset };
  expect(await resizeImage(file, 100)).toMatchObject({ type: 'image/jpeg', name });
});
