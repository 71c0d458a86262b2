import { DatePicker } from 'app/components/kit/picker/DatePicker';
import { PickerItem } from 'app/components/kit/picker/PickerItem';
import { Svg } from 'app/components/kit/Svg';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';

interface MonthSelectorProps {
  selectedDate: Date;
  minDate?: Date;
  maxDate?: Date;
  /** `getMonthPeriod` tells the days of the month; a list under it takes them as its `key`. */
  onChange: (date: Date) => void;
  /** Alone above a page it is written large. */
  showSuffix?: boolean;
}

/** The month whose bills or income are shown. */
export const MonthSelector = ({ selectedDate, onChange, showSuffix, ...range }: MonthSelectorProps) => (
  <DatePicker mode="month" title="选择月份" value={selectedDate} onChange={onChange} {...range}>
    <PickerItem style={styles.month}>
      <Text style={showSuffix ? font.headline : font.body}>
        {formatDate(selectedDate, showSuffix ? 'YYYY年MM月' : 'YYYY-MM')}
      </Text>
      <Svg type="xiala" width={16} height={16} />
    </PickerItem>
  </DatePicker>
);

const styles = createStyles({
  month: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    minHeight: 44,
    paddingHorizontal: space.md,
    backgroundColor: colors.white,
  },
});
