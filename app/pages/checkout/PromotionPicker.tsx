import { IconCheckBox } from 'app/components/kit/IconCheckBox';
import { ListItem } from 'app/components/kit/ListItem';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { Popup } from 'app/components/sheet/Popup';
import { SheetFrame } from 'app/components/sheet/SheetFrame';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import { isO2OShopId } from 'app/core/http/shopId';
import { sameId } from 'app/core/id';
import { useAppState } from 'app/core/store/hooks';
import type { PromotionChoice } from 'app/domain/checkout';
import { findPromotion, NO_PROMOTION, promotionIdOf } from 'app/domain/checkout/promotionChoice';
import type { Promotion } from 'app/domain/promotion';
import { useWindowDimensions, View } from 'react-native';

interface PromotionPickerProps {
  promotions?: Promotion[];
  currentPromotion?: PromotionChoice;
  /** Called with the promotion's ID, or -1 for none. */
  onSelect: (id: number) => unknown;
  title?: string;
  /** Whether to show the row even if there are no promotions to select. */
  stillShow?: boolean;
  /** Hides the option to use no promotion. */
  hideCancel?: boolean;
  /** Whether the order is from a flash sale. Its promotion is shown, but can't be changed. */
  isSecKill?: boolean;
  disableBottomBorder?: boolean;
}

const PLATFORM_TITLE = '平台优惠';
const NO_DISCOUNT_TEXT = '不使用优惠';

/** Row with the selected promotion. Pressing it opens a sheet to select another one. */
export function PromotionPicker({
  promotions = [],
  currentPromotion,
  onSelect,
  title = PLATFORM_TITLE,
  stillShow = false,
  hideCancel = false,
  isSecKill = false,
  disableBottomBorder,
}: PromotionPickerProps) {
  const isInShop = useAppState(({ system }) => isO2OShopId(system.shopIdToken));
  const name = title === PLATFORM_TITLE && isInShop ? '店铺优惠' : title;
  if (promotions.length === 0) {
    return (
      stillShow && (
        <ListItem {...{ disableBottomBorder }} extra="无">
          {name}
        </ListItem>
      )
    );
  }
  const current = findPromotion(promotions, currentPromotion);
  const choose = () =>
    Popup.show(
      <PromotionSelector
        title={name}
        promotions={promotions}
        currentPromotion={currentPromotion}
        hideCancel={hideCancel}
        onSelect={(id) => {
          Popup.hide();
          onSelect(id);
        }}
      />,
    );
  return (
    <ListItem
      disableBottomBorder={disableBottomBorder}
      arrow={!isSecKill}
      onClick={isSecKill ? undefined : choose}
      extra={current?.name ?? NO_DISCOUNT_TEXT}
    >
      {name}
    </ListItem>
  );
}

type PromotionSelectorProps = Required<
  Pick<PromotionPickerProps, 'title' | 'promotions' | 'hideCancel' | 'onSelect'>
> &
  Pick<PromotionPickerProps, 'currentPromotion'>;

function PromotionSelector({
  title,
  promotions,
  currentPromotion,
  hideCancel,
  onSelect,
}: PromotionSelectorProps) {
  const { height } = useWindowDimensions();
  const isNone = !promotionIdOf(currentPromotion);
  return (
    <SheetFrame title={title} style={styles.sheet}>
      <ScrollView style={{ maxHeight: height * 0.6 }}>
        {!hideCancel && (
          <PromotionOption
            name={NO_DISCOUNT_TEXT}
            isSelected={isNone}
            onPress={() => onSelect(NO_PROMOTION)}
          />
        )}
        {promotions.map(({ id, name, startAt, endAt }) => (
          <PromotionOption
            key={id}
            name={name}
            time={[startAt, endAt].map((time) => formatDate(time, 'M.D h:m:s')).join('-')}
            isSelected={sameId(id, currentPromotion)}
            onPress={() => onSelect(id)}
          />
        ))}
      </ScrollView>
    </SheetFrame>
  );
}

interface PromotionOptionProps {
  name: string;
  time?: string;
  isSelected: boolean;
  onPress: () => unknown;
}

const PromotionOption = ({ name, time, isSelected, onPress }: PromotionOptionProps) => (
  <TouchableOpacity style={styles.option} onPress={onPress}>
    <IconCheckBox checked={isSelected} onSelect={onPress} />
    <View style={styles.texts}>
      <Text numberOfLines={0} style={font.body}>
        {name}
      </Text>
      {time && <Text style={font.note}>{time}</Text>}
    </View>
  </TouchableOpacity>
);

const styles = createStyles({
  /** Fits the content instead of the default height. */
  sheet: { height: 'auto' },
  option: {
    minHeight: 81,
    paddingVertical: space.sm,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    paddingHorizontal: space.lg,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  texts: { flex: 1, gap: space.xs },
});
