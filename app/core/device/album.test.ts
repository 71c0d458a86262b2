import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { Platform } from 'react-native';
import { saveToAlbum } from './album';

jest.mock('expo-file-system', () => ({
  Paths: { cache: 'cache' },
  File: class {
    write() {}
  },
}));

test.each([
  [28, 'allows it', true],
  [29, 'refuses', false],
  [30, 'refuses', true],
  [34, 'refuses', true],
])('on Android API level %i, if the user %s, saveToAlbum returns %s', async (version, answer, isSaved) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(version);
  jest.mocked(requestPermissionsAsync).mockResolvedValue({ granted: answer === 'allows it' } as never);
  expect(await saveToAlbum('AAAA', 'poster.png')).toBe(isSaved);
  expect(Asset.create).toHaveBeenCalledTimes(isSaved ? 1 : 0);
});

afterEach(() => jest.clearAllMocks());
