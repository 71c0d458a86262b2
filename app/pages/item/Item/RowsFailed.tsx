import { Button } from 'app/components/kit/Button';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { useFailureInSight } from 'app/core/failuresInSight';
import { NETWORK_TEXT } from 'app/core/http/errorMessageOf';
import { useAutoRetry } from 'app/core/loading/useAutoRetry';
import { View } from 'react-native';
import { useReload } from './useReload';

/** In place of the rows below the name, and small enough to be seen whole. */
export const RowsFailed = () => {
  const reload = useReload();
  useFailureInSight();
  useAutoRetry(reload);
  return (
    <View style={styles.block}>
      <Text style={styles.text}>{NETWORK_TEXT}</Text>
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
