import { images } from 'app/images';
import type { StyleProp, ViewStyle } from 'react-native';
import { Button } from './kit/Button';
import { EmptyState } from './list/EmptyState';
import { createStyles } from './style/createStyles';
import { space } from './style/theme';

interface LoadFailureProps {
  /** Loads again; the button waits for its end. */
  onRetry: () => unknown;
  style?: StyleProp<ViewStyle>;
}

/** Stands in place of content that could not be loaded. */
export const LoadFailure = ({ onRetry, style }: LoadFailureProps) => (
  <EmptyState image={images['empty/network-empty']} text="当前网络异常，请稍后重试" style={style}>
    <Button type="ghost" size="middleSmall" style={styles.button} onClick={onRetry}>
      重新加载
    </Button>
  </EmptyState>
);

const styles = createStyles({
  button: { marginTop: space.xl, alignSelf: 'center' },
});
