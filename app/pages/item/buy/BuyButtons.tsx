import { Text } from 'app/components/kit/Text';
import { Toast } from 'app/components/kit/Toast';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { useBusyHandler } from 'app/components/kit/useBusyHandler';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { ActivityIndicator, View } from 'react-native';
import { type BuyAct, type BuyButtonEntry, type BuyState, buyButtons } from './buyButtonRules';

const TIP_SECONDS = 1;
/** The bar holds longer texts only in their own size. */
const LONGEST_GROWN = 11;

/** A button of the place itself. */
export interface OwnButton extends Pick<BuyButtonEntry, 'text' | 'type'> {
  onClick: () => unknown;
  /** What the buttons of a promotion do too. */
  isDefault?: boolean;
}

interface BuyButtonsProps {
  isBusy?: boolean;
  state: BuyState;
  buttons: OwnButton[];
  onAct: (act: Exclude<BuyAct, 'default'>) => unknown;
}

/** The buy area: as high as its row, shared equally by its buttons. */
export function BuyButtons({ isBusy = false, state, buttons, onAct }: BuyButtonsProps) {
  const shown = buyButtons(state);
  const byDefault = buttons.find(({ isDefault }) => isDefault) ?? buttons[0];
  const pressOf = ({ act, text, tipText = text }: BuyButtonEntry) => {
    if (!act) return () => Toast.info(tipText, TIP_SECONDS);
    return act === 'default' ? byDefault.onClick : () => onAct(act);
  };
  const drawn = shown === 'custom' ? buttons : shown.map((entry) => ({ ...entry, onClick: pressOf(entry) }));
  return (
    <View style={styles.row}>
      {drawn.map((button) => (
        <BuyButton key={button.text} isBusy={isBusy} {...button} />
      ))}
    </View>
  );
}

function BuyButton({ text, type = 'primary', onClick, isBusy }: OwnButton & { isBusy: boolean }) {
  const [run, isSlow] = useBusyHandler(onClick);
  const isWaiting = isBusy || isSlow;
  return (
    <TouchableOpacity
      style={[styles.button, styles[type]]}
      disabled={isWaiting}
      accessibilityState={{ busy: isWaiting }}
      onPress={run}
    >
      {isWaiting && <ActivityIndicator size="small" color={colors.white} />}
      <Text
        allowFontScaling={text.length <= LONGEST_GROWN}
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
