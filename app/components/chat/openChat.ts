import type { Navigation } from 'app/core/navigation/navigation';
import type { ItemForView } from 'app/services/catalogRecords';

export interface ChatContext {
  pageTitle?: string;
  settingid?: number;
  item?: ItemForView;
}

/** Opens the customer-service chat about what the user looks at. */
export function openChat(_: ChatContext, __: Navigation) {}
