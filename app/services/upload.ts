import type { UploadImage } from 'app/core/device/imagePicker';
import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';

/** Keeps the picture at the mall and answers its address there. */
export const uploadImage = ({ data, type, name }: UploadImage): Promise<string> =>
  httpClient.post(url`/api/upload/base64`).send({ data, type, name }).text();
