import { act } from '@testing-library/react-native';
import { wait } from 'app/core/wait';
import type { Actions, RootState } from 'app/models';
import { openTestApp } from 'app/testing/testApp';

type AnyAction = { [Type in keyof Actions]: { type: Type } & Actions[Type]['fields'] }[keyof Actions];

/** The first answer from this path is on its way for a while. */
function hold(path: string) {
  const ask = globalThis.fetch;
  let isHeld = false;
  globalThis.fetch = async (address, options) => {
    const answer = await ask(address, options);
    if (isHeld || !new URL(String(address)).pathname.endsWith(path)) return answer;
    isHeld = true;
    await wait(600);
    return answer;
  };
}

const params = { skuId: 1610201, quantity: 2 };

test.each<[path: string, load: AnyAction, change: AnyAction, read: (state: RootState) => unknown, unknown]>([
  [
    '/my-profile',
    { type: 'user/getUserLevel' },
    { type: 'user/updateProfile', payload: { changeInfo: { nickname: '新名' } } },
    ({ user }) => user.userInfo.nickname,
    '新名',
  ],
  [
    '/user/1002',
    { type: 'user/getUserInfo' },
    { type: 'user/updateExtra', payload: { key: 'showSignType', value: 1 } },
    ({ user }) => user.loginInfo.extra?.showSignType,
    1,
  ],
  [
    '/user/cart',
    { type: 'cart/getUserCart' },
    { type: 'cart/addCart', payload: { params } },
    ({ cart }) => cart.validItemsGroup.find(({ sku }) => sku.id === params.skuId)?.cartItem.quantity,
    2,
  ],
])('what came late from %s was read before the change', async (path, load, change, read, value) => {
  const { store, settled } = await openTestApp({ as: '13800000002' });
  hold(path);
  void store.dispatch(load);
  await wait(100);
  await act(() => store.dispatch(change) as Promise<unknown>);
  await settled();
  expect(read(store.getState())).toBe(value);
});
