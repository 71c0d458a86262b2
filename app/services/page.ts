import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { AppConfig } from 'app/domain/configuration';

const PARTS = ['carousel', 'imageItem', 'operations', 'tabItems', 'activityFloor'];

/** The settings that make up the landing page of a type. */
export const getPageData = (type: string) =>
  httpClient
    .get<AppConfig>(url`/api/app/config`)
    .query({ type, keys: PARTS.map((part) => part + type).join(',') })
    .type('form')
    .body();
