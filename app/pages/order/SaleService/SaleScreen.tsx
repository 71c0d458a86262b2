import { Answered } from 'app/components/Answered';
import { Header } from 'app/components/Header';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { useAnswer } from 'app/core/useAnswer';
import { useCallback } from 'react';
import { View } from 'react-native';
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
    <View style={styles.screen}>
      <Header headerTitle={title} />
      <Answered {...useAnswer(ask)}>
        {(preview) => <SaleForm params={params} desk={desk} preview={preview} />}
      </Answered>
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.ground } });
