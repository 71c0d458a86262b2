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

/** The form in which somebody asks for money back, once it is known what can go back. */
export function RefundFormScreen({ title, params, config }: RefundFormScreenProps) {
  // What can go back before shipping is what can go back without goods.
  const request = useRequest(() => config.getPreview('2'), [config]);
  return (
    <Screen headerTitle={title}>
      <AsyncContent {...request}>
        {(preview) => <RefundForm params={params} config={config} preview={preview} />}
      </AsyncContent>
    </Screen>
  );
}
