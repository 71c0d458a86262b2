import { Button } from 'app/components/kit/Button';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';

interface OrderButtonProps {
  children: string;
  /** What the buyer most likely wants. */
  highLight?: boolean;
  onPress: () => unknown;
}

/** What can be done with an order or a line of it; several stand in a row. */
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
