import { Iconfont } from 'app/components/kit/Iconfont';
import { DatePicker } from 'app/components/kit/picker/DatePicker';
import { PickerItem } from 'app/components/kit/picker/PickerItem';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { formatDate } from 'app/core/format/date';
import { View } from 'react-native';

export const formatDay = (date: Date) => formatDate(date, 'YYYY-MM-DD');

export const subtractDays = (date: Date, days: number) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() - days);

interface ComparedDayPickerProps {
  date: Date;
  yesterday: Date;
  onChange: (date: Date) => unknown;
}

/** Legend of the line chart. The user can select the day that today is compared with. */
export const ComparedDayPicker = ({ date, yesterday, onChange }: ComparedDayPickerProps) => (
  <View style={styles.legend}>
    <View style={styles.day}>
      <View style={[styles.dot, { backgroundColor: colors.accent }]} />
      <Text style={font.small}>今天</Text>
    </View>
    <DatePicker
      title="选择日期"
      minDate={new Date(1970, 0, 1)}
      maxDate={yesterday}
      value={date}
      onChange={onChange}
    >
      <PickerItem style={styles.day} hitSlop={space.md}>
        <View style={[styles.dot, { backgroundColor: colors.red }]} />
        <Text style={font.small}>{getDayName(date, yesterday)}</Text>
        <Iconfont type="xia" size={12} color={colors.inkSoft} />
      </PickerItem>
    </DatePicker>
  </View>
);

function getDayName(date: Date, yesterday: Date): string {
  const day = formatDay(date);
  if (day === formatDay(yesterday)) return '昨天';
  return day === formatDay(subtractDays(yesterday, 1)) ? '前天' : day;
}

const styles = createStyles({
  legend: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: space.xl,
    paddingBottom: space.lg,
    backgroundColor: colors.white,
  },
  day: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
