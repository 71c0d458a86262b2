import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import type { Id } from 'app/core/id';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { MaterialContent } from './MaterialContent';

export interface Params {
  id: Id;
  /** Called when the user leaves the screen. */
  refresh?: () => void;
}

/** A piece of marketing material: a text with images and a video. */
export default function MaterialInfo({ navigation, params: { id, refresh } }: ScreenProps<Params>) {
  const request = useActionRequest({ type: 'material/getMaterial', id });
  const leave = () => {
    refresh?.();
    navigation.goBack();
  };
  return (
    <Screen isWhite headerTitle="素材详情" onGoBack={leave}>
      <AsyncContent {...request}>{(material) => <MaterialContent material={material} />}</AsyncContent>
    </Screen>
  );
}
