import { screen } from '@testing-library/react-native';
import { Text } from 'app/components/kit/Text';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { openTestApp } from 'app/testing/testApp';
import { useStoreRequest } from './useStoreRequest';

const MENUS = 'GET /api/quorvel/article/menu/list';

function Menus() {
  const request = useStoreRequest({ type: 'help/getMenuList' }, ({ help }) => help.menuList);
  return <AsyncContent {...request}>{([{ menu }]) => <Text>{menu.name}</Text>}</AsyncContent>;
}

test('loads data that nothing else has requested', async () => {
  const { backend, store } = await openTestApp({ show: <Menus /> });
  screen.getByText(store.getState().help.menuList[0].menu.name);
  expect(backend.requestsTo(MENUS)).toHaveLength(1);
});

test.each([
  ['once', 'HelpCenter', {}, MENUS, 1],
  [
    'again when the user returns',
    'OrderDetail',
    { orderId: 800105 },
    'GET /api/quorvel/order/800105/detail',
    2,
  ],
] as const)(
  "if the screen's initial data is already loading, requests it %s (%s)",
  async (_, route, params, call, times) => {
    const { open, back, backend } = await openTestApp({ as: '13800000001' });
    await open(route, params as never);
    expect(backend.requestsTo(call)).toHaveLength(1);
    await open('AboutUs');
    await back();
    expect(backend.requestsTo(call)).toHaveLength(times);
  },
);
