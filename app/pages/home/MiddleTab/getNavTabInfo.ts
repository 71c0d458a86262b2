import { parseJson } from 'app/core/parse';
import type { SystemState } from 'app/models/system';

/** What the operators made of the middle tab. */
export interface NavTabInfo {
  img?: string;
  name?: string;
  /** Where a press leads. */
  url?: string;
}

const none: NavTabInfo = {};

export const getNavTabInfo = (system: SystemState): NavTabInfo =>
  parseJson(system['app.bottom.setting'].value, none);
