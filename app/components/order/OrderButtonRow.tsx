import { createStyles } from 'app/components/style/createStyles';
import { space } from 'app/components/style/theme';
import { View } from 'react-native';
import { OrderButton } from './OrderButton';

export interface OrderAction {
  text: string;
  highLight?: boolean;
  onPress: () => unknown;
}

/** The buttons for an order or an order line. Renders nothing if there are no actions. */
export const OrderButtonRow = ({ actions }: { actions: readonly OrderAction[] }) =>
  actions.length > 0 && (
    <View style={styles.row}>
      {actions.map(({ text, ...action }) => (
        <OrderButton key={text} {...action}>
          {text}
        </OrderButton>
      ))}
    </View>
  );

const styles = createStyles({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    gap: space.sm,
    paddingBottom: space.md,
  },
});
