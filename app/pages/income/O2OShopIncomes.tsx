import { IncomePage } from './IncomePage';
import { shopPanels } from './shopPanels';
import { useIncome } from './useIncome';

/** The income of who owns a partner shop. */
export default function O2OShopIncomes() {
  const request = useIncome({ type: 'wallet/getO2OShopIncomesStatistics' });
  return <IncomePage title="我的收入" question={request} panelsOf={(income) => shopPanels(income)} />;
}
