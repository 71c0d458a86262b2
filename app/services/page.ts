import { httpClient } from 'app/core/http/httpClient';
import { url } from 'app/core/http/url';
import type { AppConfig } from 'app/domain/configuration';

const SECTIONS = ['carousel', 'imageItem', 'operations', 'tabItems', 'activityFloor'];

/** Loads the settings that a landing page consists of. */
export const getPageData = (type: string) =>
  httpClient
    .get<AppConfig>(url`/api/app/config`)
    .query({ type, keys: SECTIONS.map((section) => section + type).join(',') })
    .type('form')
    .body();
