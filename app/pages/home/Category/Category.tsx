import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useTabRefocusCount } from 'app/core/navigation/useTabRefocusCount';
import { DesignView } from 'cms/DesignView';
import { View } from 'react-native';
import { CategorySearchHeader } from './CategorySearchHeader';

export interface Params {
  /** "1" shows the draft that operators haven't published yet. */
  isPreview?: string;
}

/** The category tab, which operators lay out in the CMS. */
export default function Category({ params: { isPreview } }: ScreenProps<Params>) {
  const refocusCount = useTabRefocusCount('Category');
  return (
    <View style={styles.screen}>
      <CategorySearchHeader />
      <DesignView path="/category" isPreview={isPreview === '1'} refreshCount={refocusCount} useScrollView />
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.white } });
