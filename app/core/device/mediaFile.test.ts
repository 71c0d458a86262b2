import { createMediaFileName, MEDIA_HEADER_BYTES } from './mediaFile';

const headOf = (text: string) =>
  Uint8Array.from(text, (char) => char.charCodeAt(0)).slice(0, MEDIA_HEADER_BYTES);

test.each([
  ['jpg', '\xff\xd8\xff\xe0\0\x10JFIF'],
  ['png', '\x89PNG\r\n\x1a\n\0\0\0\r'],
  ['webp', 'RIFF\n\0\0\0WEBPVP8 '],
  ['heic', '\0\0\0\x18ftypheic'],
  ['mov', '\0\0\0\x14ftypqt  '],
  ['mp4', '\0\0\0\x20ftypisom'],
])('gives every %s file a unique name with the right extension', (extension, content) => {
  const names = [createMediaFileName(headOf(content)), createMediaFileName(headOf(content))];
  expect(names[0]).toMatch(new RegExp(`^[\\d-]+\\.${extension}$`));
  expect(names[1]).not.toBe(names[0]);
});

test.each(['<!doctype html><title>请先登录</title>', '{"message":"not found"}', ''])(
  'rejects a response that is neither an image nor a video: %s',
  (content) => expect(() => createMediaFileName(headOf(content))).toThrow(),
);
