import { Button } from 'app/components/kit/Button';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { NETWORK_ERROR_MESSAGE } from 'app/core/http/getErrorMessage';
import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { useVisibleError } from 'app/core/visibleErrors';
import { View } from 'react-native';
import { useReloadItem } from '../useReloadItem';

/** Replaces the rows below the name if the item fails to load. It is small, so that it is visible without scrolling. */
export const ItemLoadError = () => {
  const reload = useReloadItem();
  useVisibleError();
  useAutoRetry(reload);
  return (
    <View style={styles.block}>
      <Text style={styles.text}>{NETWORK_ERROR_MESSAGE}</Text>
      <Button type="ghost" size="middleSmall" onClick={reload}>
        重新加载
      </Button>
    </View>
  );
};

const styles = createStyles({
  block: {
    alignItems: 'center',
    gap: space.lg,
    marginTop: space.sm,
    paddingVertical: space.xxl,
    backgroundColor: colors.white,
  },
  text: { color: colors.inkSoft },
});
