import { Answered } from 'app/components/Answered';
import { Header } from 'app/components/Header';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import type { ScreenProps } from 'app/core/navigation/page';
import { useAsked } from 'app/core/store/hooks';
import { View } from 'react-native';
import { MaterialContent } from './MaterialContent';

export interface Params {
  id: Id;
  /** Called when the person goes back. */
  refresh?: () => void;
}

/** A promotion material: what to say, and the pictures and the film to go with it. */
export default function MaterialInfo({ navigation, params: { id, refresh } }: ScreenProps<Params>) {
  const question = useAsked({ type: 'material/getMaterial', id });
  const leave = () => {
    refresh?.();
    navigation.goBack();
  };
  return (
    <View style={styles.screen}>
      <Header headerTitle="素材详情" onGoBack={leave} />
      <Answered {...question}>{(material) => <MaterialContent material={material} />}</Answered>
    </View>
  );
}

const styles = createStyles({ screen: { flex: 1, backgroundColor: colors.white } });
