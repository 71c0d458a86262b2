import { AsyncContent } from 'app/components/AsyncContent';
import { Screen } from 'app/components/Screen';
import { useRequest } from 'app/core/loading/useRequest';
import { RefundForm } from './RefundForm';
import type { RefundFormConfig } from './refundFormConfig';
import type { Params } from './SaleService';

interface SaleScreenProps {
  title: string;
  params: Params;
  desk: RefundFormConfig;
}

/** The form in which somebody asks for money back, once it is known what can go back. */
export function SaleScreen({ title, params, desk }: SaleScreenProps) {
  // What can go back before shipping is what can go back without goods.
  const request = useRequest(() => desk.getPreview('2'), [desk]);
  return (
    <Screen headerTitle={title}>
      <AsyncContent {...request}>
        {(preview) => <RefundForm params={params} desk={desk} preview={preview} />}
      </AsyncContent>
    </Screen>
  );
}
