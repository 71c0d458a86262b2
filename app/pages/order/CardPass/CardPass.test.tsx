import AsyncStorage from '@react-native-async-storage/async-storage';
import { fireEvent, screen } from '@testing-library/react-native';
import { clearStore } from 'app/core/storage/deviceStore';
import { openTestApp } from 'app/testing/testApp';
import { TEST_ORDERS } from 'backend/domain/seedOrders/testOrders';

const CARD_NUMBER = /^卡号: \d{16}$/;
const cards = { skuOrderId: TEST_ORDERS.cardCodes * 10 + 1 };

const type = (placeholder: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);

test("asks for an SMS code only before the first visit, and doesn't store the card codes", async () => {
  const { open, press, store, backend } = await openTestApp({ as: '13800000001' });
  await clearStore('quorvil-deviceId');
  await open('CardPass', cards);
  await press('下一步');
  await screen.findByText('请输入验证码');
  await press('发送验证码');
  await screen.findByText('请输入图片验证码');
  type('请输入图片验证码', 'wrong');
  await press('发送验证码');
  await screen.findByText('图形验证码错误');
  expect(backend.requestsTo('GET /api/quorvel/order/extract/captcha')).toHaveLength(2);

  type('请输入图片验证码', 'abcd');
  await press('发送验证码');
  await screen.findByText('验证码获取成功');
  type('请输入验证码', '000000');
  await press('下一步');
  await screen.findByText('短信验证码错误');
  type('请输入验证码', '123456');
  await press('下一步');
  expect(await screen.findAllByText(CARD_NUMBER)).toHaveLength(2);
  screen.getByText('密码: 无');

  const [card] = screen.getAllByText(CARD_NUMBER);
  const number = String(card.props.children.at(-1));
  const stored = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys());
  expect(JSON.stringify([store.getState(), stored])).not.toContain(number);

  await press('确定');
  await open('CardPass', cards);
  expect(await screen.findAllByText(CARD_NUMBER)).toHaveLength(2);
});
