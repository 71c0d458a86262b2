import { IncomesHistory } from './IncomesHistory';

export default function IncomesHistoryRetailer() {
  return <IncomesHistory isRetailer />;
}
