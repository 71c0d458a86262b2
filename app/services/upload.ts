import type { UploadImage } from 'app/core/device/imagePicker';
import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';

/** Uploads an image, and resolves to its URL. */
export const uploadImage = ({ data, type, name }: UploadImage): Promise<string> =>
  httpClient.post(url`/api/upload/base64`).send({ data, type, name }).text();
