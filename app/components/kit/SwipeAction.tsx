import { createStyles } from 'app/components/style/createStyles';
import { space, theme } from 'app/components/style/theme';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import Swipeable from 'react-native-gesture-handler/ReanimatedSwipeable';
import { Text } from './Text';
import { TouchableOpacity } from './TouchableOpacity';

interface SwipeActionProps {
  /** What a swipe to the left brings out; the row closes after a tap. */
  right: { text: string; isDanger?: boolean; onPress?: () => unknown }[];
  children: ReactNode;
}

/** A row with actions behind it. */
export const SwipeAction = ({ right, children }: SwipeActionProps) => (
  <Swipeable
    friction={1}
    overshootRight={false}
    dragOffsetFromRightEdge={space.lg}
    renderRightActions={(_progress, _translation, row) => (
      <View style={styles.actions}>
        {right.map(({ text, isDanger, onPress }) => (
          <TouchableOpacity
            key={text}
            style={[styles.action, isDanger && styles.danger]}
            onPress={() => {
              row.close();
              return onPress?.();
            }}
          >
            <Text style={styles.text}>{text}</Text>
          </TouchableOpacity>
        ))}
      </View>
    )}
  >
    {children}
  </Swipeable>
);

const styles = createStyles({
  actions: { flexDirection: 'row' },
  action: { width: 72, alignItems: 'center', justifyContent: 'center', backgroundColor: theme.gray },
  danger: { backgroundColor: theme.mainRed },
  text: { color: theme.white, fontWeight: '400' },
});
