import { AsyncContent } from 'app/components/AsyncContent';
import { Screen } from 'app/components/Screen';
import { useRequest } from 'app/core/useRequest';
import { useCallback } from 'react';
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
  const ask = useCallback(() => desk.getPreview('2'), [desk]);
  return (
    <Screen headerTitle={title}>
      <AsyncContent {...useRequest(ask)}>
        {(preview) => <RefundForm params={params} desk={desk} preview={preview} />}
      </AsyncContent>
    </Screen>
  );
}
