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
  /**
   * Called with a date in the selected month. Use `getMonthPeriod` to get the period for a request. If a list shows the
   * month, use its start as the list's `key`, so that the list reloads.
   */
  onChange: (date: Date) => void;
  /** Uses a larger font and a longer format, such as "2026年05月", for the heading of a page. */
  showSuffix?: boolean;
}

/** Lets the user select the month of the transactions or the income that the screen shows. */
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
