import { IncomesHistory } from './IncomesHistory';

export default function IncomesHistoryMinShop() {
  return <IncomesHistory isRetailer={false} />;
}
