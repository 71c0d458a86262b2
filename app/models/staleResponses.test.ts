import { act, waitFor } from '@testing-library/react-native';
import type { Actions, RootState } from 'app/models/index';
import { openTestApp } from 'app/testing/testApp';

type AnyAction = { [Type in keyof Actions]: { type: Type } & Actions[Type]['fields'] }[keyof Actions];

const params = { skuId: 1610201, quantity: 2 };

test.each<[call: string, load: AnyAction, change: AnyAction, read: (state: RootState) => unknown, unknown]>([
  [
    'GET /api/user/my-profile',
    { type: 'user/getUserLevel' },
    { type: 'user/updateProfile', payload: { changeInfo: { nickname: '新名' } } },
    ({ user }) => user.userInfo.nickname,
    '新名',
  ],
  [
    'GET /api/quorvel/user/1002',
    { type: 'user/getUserInfo' },
    { type: 'user/updateExtra', payload: { key: 'showSignType', value: 1 } },
    ({ user }) => user.loginInfo.extra?.showSignType,
    1,
  ],
  [
    'GET /api/quorvel/user/cart',
    { type: 'cart/getUserCart' },
    { type: 'cart/addCart', payload: { params } },
    ({ cart }) => cart.validItemsGroup.find(({ sku }) => sku.id === params.skuId)?.cartItem.quantity,
    2,
  ],
])(
  'ignores a late response to %s that was created before a change',
  async (call, load, change, read, value) => {
    const { store, settled, backend } = await openTestApp({ as: '13800000002' });
    const releaseResponse = backend.holdResponse(call, { isHandledBeforeDelay: true, times: 1 });
    const requestCount = backend.requestsTo(call).length;
    void store.dispatch(load);
    await waitFor(() => expect(backend.requestsTo(call).length).toBeGreaterThan(requestCount));
    await act(() => store.dispatch(change) as Promise<unknown>);
    releaseResponse();
    await settled();
    expect(read(store.getState())).toBe(value);
  },
);
