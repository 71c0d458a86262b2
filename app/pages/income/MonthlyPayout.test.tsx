import { act, fireEvent, screen } from '@testing-library/react-native';
import { formatDate } from 'app/core/format/date';
import { getPreviousMonth } from 'app/domain/bill/months';
import { openTestApp } from 'app/testing/testApp';
import { FlatList } from 'react-native';
import { MonthlyPayout } from './MonthlyPayout';

const ROW_HEIGHT = 44;
const FIRST_YEAR = 2018;

test("a late response for another month doesn't replace the amounts of the selected month", async () => {
  const resolvers: ((income: { finalCommission: number }) => void)[] = [];
  const fetchMonth = () => new Promise<{ finalCommission: number }>((resolve) => resolvers.push(resolve));
  const { press } = await openTestApp({
    show: (
      <MonthlyPayout
        title="历史收入"
        fetchMonth={fetchMonth}
        minDate={new Date(FIRST_YEAR, 0)}
        maxDate={new Date()}
        getPanel={() => ({ cells: [] })}
      />
    ),
  });
  await press(formatDate(getPreviousMonth(), 'YYYY年MM月'));
  const year = getPreviousMonth().getFullYear() - 1;
  const [years] = screen.UNSAFE_getAllByType(FlatList);
  fireEvent.scroll(years, { nativeEvent: { contentOffset: { y: (year - FIRST_YEAR) * ROW_HEIGHT } } });
  await press('确定');
  expect(screen.getByText(new RegExp(`${year}年`))).toBeOnTheScreen();

  const [first, picked] = resolvers;
  await act(async () => picked({ finalCommission: 20_000 }));
  await act(async () => first({ finalCommission: 10_000 }));
  expect(screen.getByText('200.00')).toBeOnTheScreen();
});

test('a month without income shows 0.00', async () => {
  const getPanel = () => ({ cells: [{ title: '佣金总额' }] });
  await openTestApp({
    show: <MonthlyPayout title="历史收入" fetchMonth={async () => ({})} getPanel={getPanel} />,
  });
  expect(await screen.findAllByText('0.00')).toHaveLength(2);
});
