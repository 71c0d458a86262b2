import type { Picture } from 'app/core/device/pictures';
import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';

/** Keeps the picture at the mall and answers its address there. */
export const uploadPicture = ({ data, type, name }: Picture): Promise<string> =>
  httpClient.post(url`/api/upload/base64`).send({ data, type, name }).text();
