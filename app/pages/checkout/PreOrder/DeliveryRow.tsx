import { ListItem } from 'app/components/kit/ListItem';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Popup } from 'app/components/sheet/Popup';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space, theme } from 'app/components/style/theme';
import { useAppState, useDispatch } from 'app/core/store/hooks';
import { Delivery, type InstallKey, type RichSku } from 'app/domain/checkout';
import { getDeliveryChoice } from 'app/models/preorder/submission';
import { DeliveryInfoSheet } from './DeliveryInfoSheet';

const deliveryOptions: [InstallKey, string][] = [
  [Delivery.plain, '普通配送'],
  [Delivery.withInstallation, '送装一体'],
];

/** Lets the buyer choose between plain delivery and delivery with installation. */
export function DeliveryRow({ line }: { line: RichSku }) {
  const dispatch = useDispatch();
  const choice = useAppState(({ preorder }) => getDeliveryChoice(preorder, line));
  const { id: itemId, source } = line.item;
  if (!choice || (source && source !== 1)) return null;
  const { installKey = Delivery.plain } = choice;
  return (
    <ListItem
      arrow
      accessibilityRole="link"
      onClick={() => Popup.show(<DeliveryInfoSheet />)}
      extra={deliveryOptions.map(([key, text]) => {
        const isSelected = key === installKey;
        return (
          <TouchableOpacity
            key={key}
            style={[styles.choice, isSelected && styles.selected]}
            accessibilityRole="radio"
            aria-checked={isSelected}
            onPress={() =>
              dispatch({ type: 'preorder/updateInstallServiceItem', payload: { itemId, installKey: key } })
            }
          >
            <Text style={[styles.text, isSelected && styles.selectedText]}>{text}</Text>
          </TouchableOpacity>
        );
      })}
    >
      送装服务
    </ListItem>
  );
}

const styles = createStyles({
  choice: {
    paddingVertical: space.xs,
    paddingHorizontal: space.sm,
    borderWidth: 1,
    borderColor: colors.inkFaint,
    borderRadius: theme.radius_xs,
  },
  selected: { borderColor: colors.accent },
  text: { ...font.small, color: colors.inkSoft },
  selectedText: { color: colors.accent },
});
