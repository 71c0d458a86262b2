import { ImageManipulator } from 'expo-image-manipulator';
import { shrinkPicture } from './pictures';

jest.mock('expo-image-manipulator', () => ({ ImageManipulator: { manipulate: jest.fn() }, SaveFormat: {} }));

test.each([
  [{ fileName: 'IMG_1.HEIC' }, 'IMG_1.jpg'],
  [{ uri: 'content://media/external/17' }, '17.jpg'],
])('a picture is named for what is sent of it: %p', async (given, name) => {
  const drawn = { saveAsync: async () => ({ base64: 'AAAA' }), release() {} };
  const work = { renderAsync: async () => drawn, release() {} };
  jest.mocked(ImageManipulator.manipulate).mockReturnValue(work as never);
  const file = { uri: 'file:///cache/1.heic', width: 10, height: 10, ...given };
  expect(await shrinkPicture(file, 100)).toMatchObject({ type: 'image/jpeg', name });
});
