import { screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

test.each([
  ['O2OShopIncomes', 'settle/statistic', 'thisMonthTotalFee'],
  ['O2OCenter', 'share/o2o/statistics', 'totalCommission'],
] as const)(
  '%s reloads its amounts when the user returns from another screen',
  async (route, call, field) => {
    const { open, back, backend } = await openTestApp({ as: '13800000005' });
    await open(route);
    await open('BillFlow');
    backend.addFault(`GET /api/quorvel/${call} {"${field}": 12345}`);
    await back();
    expect(await screen.findByText('123.45')).toBeOnTheScreen();
  },
);
