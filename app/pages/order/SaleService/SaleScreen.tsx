import { Answered } from 'app/components/Answered';
import { Screen } from 'app/components/Screen';
import { useAnswer } from 'app/core/useAnswer';
import { useCallback } from 'react';
import type { SaleDesk } from './desk';
import { SaleForm } from './SaleForm';
import type { Params } from './SaleService';

interface SaleScreenProps {
  title: string;
  params: Params;
  desk: SaleDesk;
}

/** The form in which somebody asks for money back, once it is known what can go back. */
export function SaleScreen({ title, params, desk }: SaleScreenProps) {
  // What can go back before shipping is what can go back without goods.
  const ask = useCallback(() => desk.getPreview('2'), [desk]);
  return (
    <Screen headerTitle={title}>
      <Answered {...useAnswer(ask)}>
        {(preview) => <SaleForm params={params} desk={desk} preview={preview} />}
      </Answered>
    </Screen>
  );
}
