import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { useBusyHandler } from 'app/components/kit/useBusyHandler';
import { Toast } from 'app/components/overlay/Toast';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { ActivityIndicator, View } from 'react-native';
import { type BuyAction, type BuyButtonEntry, type BuyState, getBuyButtons } from './buyButtonRules';

const TIP_SECONDS = 1;
/** Longer texts ignore the system's font size, because they wouldn't fit into the button. */
const MAX_SCALED_LENGTH = 11;

/** A button with its own action, which the caller defines. */
export interface CustomBuyButton extends Pick<BuyButtonEntry, 'text' | 'type'> {
  onClick: () => unknown;
  /** Whether this is the main action. It also runs if a promotion replaces the button with its own, such as 立即抢购. */
  isDefault?: boolean;
}

interface BuyButtonsProps {
  isBusy?: boolean;
  state: BuyState;
  buttons: CustomBuyButton[];
  onAction: (action: Exclude<BuyAction, 'default'>) => unknown;
}

/** Shows the buy buttons side by side. These are `buttons`, unless the item or its promotion requires others. */
export function BuyButtons({ isBusy = false, state, buttons, onAction }: BuyButtonsProps) {
  const requiredButtons = getBuyButtons(state);
  const mainButton = buttons.find(({ isDefault }) => isDefault) ?? buttons[0];
  const getPressHandler = ({ action, text, tipText = text }: BuyButtonEntry) => {
    if (!action) return () => Toast.info(tipText, TIP_SECONDS);
    return action === 'default' ? mainButton.onClick : () => onAction(action);
  };
  const visibleButtons =
    requiredButtons === 'custom'
      ? buttons
      : requiredButtons.map((entry) => ({ ...entry, onClick: getPressHandler(entry) }));
  return (
    <View style={styles.row}>
      {visibleButtons.map((button) => (
        <BuyButton key={button.text} isBusy={isBusy} {...button} />
      ))}
    </View>
  );
}

function BuyButton({ text, type = 'primary', onClick, isBusy }: CustomBuyButton & { isBusy: boolean }) {
  const [run, isSlow] = useBusyHandler(onClick);
  const isWaiting = isBusy || isSlow;
  return (
    <TouchableOpacity
      style={[styles.button, styles[type]]}
      disabled={isWaiting}
      aria-busy={isWaiting}
      onPress={run}
    >
      {isWaiting && <ActivityIndicator size="small" color={colors.white} />}
      <Text
        allowFontScaling={text.length <= MAX_SCALED_LENGTH}
        style={[styles.text, type === 'disabled' && styles.disabledText]}
      >
        {text}
      </Text>
    </TouchableOpacity>
  );
}

const styles = createStyles({
  row: { flex: 1, flexDirection: 'row' },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
  },
  primary: { backgroundColor: colors.ink },
  warning: { backgroundColor: colors.red },
  disabled: { backgroundColor: colors.outline },
  text: { fontSize: 16, fontWeight: '400', color: colors.white },
  disabledText: { color: colors.inkSoft },
});
