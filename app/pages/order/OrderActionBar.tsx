import { type OrderAction, OrderButtonRow } from 'app/components/order/OrderButtonRow';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { View } from 'react-native';

/** Bar at the bottom of a detail screen with the available actions. Renders nothing if there are none. */
export const OrderActionBar = ({ actions }: { actions: readonly OrderAction[] }) =>
  actions.length > 0 && (
    <View style={styles.bar}>
      <OrderButtonRow actions={actions} />
    </View>
  );

const styles = createStyles({
  bar: {
    paddingTop: space.md,
    paddingHorizontal: space.md,
    borderTopWidth: 1,
    borderTopColor: colors.line,
    backgroundColor: colors.white,
  },
});
