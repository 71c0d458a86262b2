import { Button } from 'app/components/kit/Button';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';

interface OrderButtonProps {
  children: string;
  /** Highlights the action that the buyer most likely needs. */
  highLight?: boolean;
  onPress: () => unknown;
}

/** A button for an order or an order line. For several, use `OrderButtonRow`. */
export const OrderButton = ({ children, highLight = false, onPress }: OrderButtonProps) => (
  <Button
    size="small"
    style={highLight && styles.highLight}
    textStyle={highLight && styles.highLightText}
    onClick={onPress}
  >
    {children}
  </Button>
);

const styles = createStyles({
  highLight: { borderColor: colors.red },
  highLightText: { color: colors.red },
});
