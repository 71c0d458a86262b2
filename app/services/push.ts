import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';

export const bindDeviceToken = (query: { deviceToken: string; deviceType: string }) =>
  httpClient.get(url`/api/quorvel/user/login/bind`).query(query).succeeded();

export const unbindDeviceToken = (query: { deviceToken: string }) =>
  httpClient.get(url`/api/quorvel/user/login/unbind`).query(query).succeeded();
