import { fireEvent, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

const OWNER = 1005;
const BINDING = 'POST /api/quorvel/newretail/trade/bank/bind/bankCard';

test("a shop owner adds the company's bank account and can't add a second one", async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000005' });
  backend.state.wallets.set(OWNER, { ...backend.state.wallets.get(OWNER), card: undefined });
  const type = (placeholder: string, text: string) =>
    fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);
  await open('BankCardList');
  await press('添加银行卡');
  type('请输入营业执照中的名称', '青岛海峰家电有限公司');
  type('请输入公司的银行账号', '3803021009000012345');
  type('请输入开户银行支行名称 如***路支行', '市南支行');
  type('请输入开户银行预留手机号码', '13800000005');
  await press('提交');
  await screen.findByText('开户银行不能为空');
  await press('请输入开户银行关键词');
  await press('中国建设银行');
  await press('请选择银行所在地');
  await press('山东省');
  await press('青岛市');
  await screen.findByText('山东省青岛市');

  backend.addFault(`${BINDING} {"status":40,"message":"账号与户名不符"}`);
  await press('提交');
  await screen.findByText('账号与户名不符');
  backend.state.faults.length = 0;
  await press('提交');
  await screen.findByText('银行卡添加成功');
  await press('确定');
  await screen.findByText(/中国建设银行.*2345/);
  expect(screen.queryByText('添加银行卡')).toBeNull();
});

test('removing a card shows no error if the response is lost but the server has removed it', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000002' });
  await open('BankCardList');
  backend.addFault('POST /api/quorvel/newretail/trade/bank/edit lost');
  await press('删除');
  await press('确定');
  expect(screen.getByText('银行卡删除成功')).toBeOnTheScreen();
  expect(screen.queryByText(/网络/)).toBeNull();
});
