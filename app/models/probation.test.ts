import { act } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

const pageOf = (...ids: number[]) =>
  JSON.stringify({ data: ids.map((id) => ({ id })), total: 3, empty: ids.length === 0 });

test('page 1 replaces the list of product trials, and further pages are appended', async () => {
  const { store, backend } = await openTestApp();
  const load = (pageNo: number) =>
    act(() =>
      store.dispatch({
        type: 'probation/getProbationItemList',
        payload: {
          params: { pageNo, pageSize: 2 },
          oldList: pageNo === 1 ? [] : store.getState().probation.probationItemList,
        },
      }),
    );
  const ids = () => store.getState().probation.probationItemList.map(({ id }) => id);

  backend.addFault(`GET /api/quorvel/customer/probation/paging ${pageOf(1, 2)}`);
  await load(1);
  backend.state.faults.length = 0;
  backend.addFault(`GET /api/quorvel/customer/probation/paging ${pageOf(3)}`);
  await load(2);
  expect(ids()).toEqual([1, 2, 3]);
  await load(1);
  expect(ids()).toEqual([3]);
});
