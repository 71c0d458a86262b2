import { parseJson } from 'app/core/parse';
import type { SystemState } from 'app/models/system';

/** Settings of the middle tab, which operators can change. */
export interface NavTabInfo {
  img?: string;
  name?: string;
  /** Link that opens when the tab is pressed. */
  url?: string;
}

const none: NavTabInfo = {};

export const getNavTabInfo = (system: SystemState): NavTabInfo =>
  parseJson(system['app.bottom.setting'].value, none);
