import { useActionRequest } from 'app/core/loading/useActionRequest';
import { IncomePage } from './IncomePage';
import { shopPanels } from './shopPanels';

/** The income of who owns a partner shop. */
export default function O2OShopIncomes() {
  const request = useActionRequest({ type: 'wallet/getO2OShopIncomesStatistics' }, { refetchOn: 'focus' });
  return <IncomePage title="我的收入" request={request} panelsOf={(income) => shopPanels(income)} />;
}
