import { topModal } from 'app/components/sheet/topModal';
import { keyboardDismiss } from 'app/core/device/keyboard';
import { Monitor } from 'app/core/device/monitor';
import { setLoginControl } from 'app/core/globals';
import type { StackChange } from 'app/core/navigation/actions';
import { isLoginScreen } from 'app/core/navigation/pageRegistry';
import { getCurrentScreen, type NavigationState } from 'app/core/navigation/state';

/** Runs after each navigation: closes the open sheet and the keyboard, and reports the new screen to analytics. */
export function afterNavigation(action: StackChange, before: NavigationState, after: NavigationState) {
  topModal.hide();
  keyboardDismiss();
  if (action.type === 'Navigation/SET_PARAMS') return;
  const previous = getCurrentScreen(before).routeName;
  const next = getCurrentScreen(after).routeName;
  if (action.type !== 'Navigation/RESET' && !isLoginScreen(next)) setLoginControl();
  Monitor.onPageEnd(previous);
  Monitor.onPageStart(next, previous);
}
