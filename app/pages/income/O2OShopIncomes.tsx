import { useActionRequest } from 'app/core/loading/useActionRequest';
import { getShopPanels } from './getShopPanels';
import { IncomePage } from './IncomePage';

/** The income of who owns a partner shop. */
export default function O2OShopIncomes() {
  const request = useActionRequest({ type: 'wallet/getO2OShopIncomesStatistics' }, { refetchOn: 'focus' });
  return <IncomePage title="我的收入" request={request} getPanels={(income) => getShopPanels(income)} />;
}
