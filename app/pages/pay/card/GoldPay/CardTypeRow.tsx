import { LabeledFormRow } from 'app/components/form/LabeledFormRow';
import { Iconfont } from 'app/components/kit/Iconfont';
import { Text } from 'app/components/kit/Text';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { CardType } from '../paymentCardForm';

interface CardTypeRowProps {
  cardType: CardType;
  onChange: (cardType: CardType) => void;
}

const types = [
  ['10', '储蓄卡'],
  ['20', '信用卡'],
] as const;

/** Switches between debit and credit card. Pressing either button switches to the other type. */
export const CardTypeRow = ({ cardType, onChange }: CardTypeRowProps) => (
  <LabeledFormRow name="卡片种类" pre="" rightClass={styles.types}>
    {types.map(([type, name]) => {
      const isSelected = type === cardType;
      return (
        <TouchableOpacity
          key={type}
          style={styles.type}
          onPress={() => onChange(cardType === '10' ? '20' : '10')}
          accessibilityRole="radio"
          aria-checked={isSelected}
        >
          <Iconfont
            type={isSelected ? 'danxuankuang_xuanzhong' : 'danxuankuang_weixuanzhong'}
            size={16}
            color={isSelected ? colors.accent : colors.inkFaint}
          />
          <Text style={font.body}>{name}</Text>
        </TouchableOpacity>
      );
    })}
  </LabeledFormRow>
);

const styles = createStyles({
  types: { justifyContent: 'flex-end', gap: space.xl },
  type: { flexDirection: 'row', alignItems: 'center', gap: space.sm, height: 44 },
});
