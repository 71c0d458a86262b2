import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useTabRefocusCount } from 'app/core/navigation/useTabRefocusCount';
import { DesignView } from 'cms/DesignView';
import { View } from 'react-native';
import { CategorySearchHeader } from './CategorySearchHeader';

export interface Params {
  /** "1" shows what the operators haven't released yet. */
  isPreview?: string;
}

/** The mall's categories, as its operators laid them out. */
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
