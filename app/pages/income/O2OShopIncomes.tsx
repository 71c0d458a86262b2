import { useActionRequest } from 'app/core/loading/useActionRequest';
import { getShopPanels } from './getShopPanels';
import { IncomePage } from './IncomePage';

/** The income of a partner shop in detail, including the commissions that it pays to promoters. */
export default function O2OShopIncomes() {
  const request = useActionRequest({ type: 'wallet/getO2OShopIncomesStatistics' }, { refetchOn: 'focus' });
  return <IncomePage title="我的收入" request={request} getPanels={(income) => getShopPanels(income)} />;
}
