import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { useRequest } from 'app/core/loading/useRequest';
import { RefundForm } from './RefundForm';
import type { RefundFormConfig } from './refundFormConfig';
import type { Params } from './SaleService';

interface RefundFormScreenProps {
  title: string;
  params: Params;
  config: RefundFormConfig;
}

/** Loads what can be refunded, then shows the form. */
export function RefundFormScreen({ title, params, config }: RefundFormScreenProps) {
  // "2" is a refund without a return. Its amounts are also right for orders that haven't been shipped.
  const request = useRequest(() => config.getPreview('2'), [config]);
  return (
    <Screen headerTitle={title}>
      <AsyncContent {...request}>
        {(preview) => <RefundForm params={params} config={config} preview={preview} />}
      </AsyncContent>
    </Screen>
  );
}
