import { act, screen } from '@testing-library/react-native';
import type { Actions } from 'app/models/index';
import { openTestApp } from 'app/testing/testApp';

const newNumber = { mobile: '13900009999', captcha: 'abcd', code: '123456' };
const receiverInfo = {
  ...{ receiveUserName: '林小满', mobile: '13800000001', phone: '', detail: '新家 8 号', postcode: '' },
  ...{ province: '山东省', provinceId: 370000, city: '青岛市', cityId: 370200 },
  ...{ region: '市南区', regionId: 370202, street: '', streetId: '' },
};

type Case = { [Type in keyof Actions]: [call: string, action: { type: Type } & Actions[Type]['fields']] };

test.each<Case['user/oldBindPhone' | 'user/postMobileCode' | 'order/updateReceiverInfo']>([
  ['POST /api/quorvel/user/bind-mobile', { type: 'user/oldBindPhone', payload: { form: newNumber } }],
  ['POST /api/quorvel/user/change-mobile', { type: 'user/postMobileCode', payload: { bindInfo: newNumber } }],
  [
    'POST /api/quorvel/buyer/order/receiver-infos/*',
    { type: 'order/updateReceiverInfo', orderId: 800101, receiverInfo },
  ],
])(
  '%s succeeds without an error message if the response is lost, but the server has the new data',
  async (call, action) => {
    const { store, backend } = await openTestApp({ as: '13800000001' });
    backend.addFault(`${call} lost`);
    expect(await act(() => store.dispatch(action))).not.toBe(false);
    expect(screen.queryByText(/当前网络异常/)).toBeNull();
  },
);
