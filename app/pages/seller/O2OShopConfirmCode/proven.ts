import { alert } from 'app/components/dialog/alert';
import { NETWORK_TEXT } from 'app/core/http/errorMessageOf';

/** How the payment platform says that an account is its owner's. */
export const PROVEN = 30;

/** Nothing is proven yet; the platform mostly says why. */
export const tellWhyNot = (message = NETWORK_TEXT) =>
  void alert('', message, [{ text: '确定', type: 'primary' }]);
