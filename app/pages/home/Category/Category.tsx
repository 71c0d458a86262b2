import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/page';
import { useTabReturns } from 'app/core/navigation/useTabReturns';
import { DesignView } from 'design/DesignView';
import { View } from 'react-native';
import { CategorySearchHeader } from './CategorySearchHeader';

export interface Params {
  /** "1" shows what the operators haven't released yet. */
  isPreview?: string;
}

/** The mall's categories, as its operators laid them out. */
export default function Category({ params: { isPreview } }: ScreenProps<Params>) {
  const returns = useTabReturns('Category');
  return (
    <View style={styles.screen}>
      <CategorySearchHeader />
      <DesignView path="/category" isPreview={isPreview === '1'} refreshCount={returns} useScrollView />
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.white } });
