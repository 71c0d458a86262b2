import { act, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';
import { DeviceEventEmitter } from 'react-native';

test.each([
  ['a menu', 'O2ORelatedOrder', '所有渠道', '小程序'],
  ['a search for products', 'CommissionRuleDesc', '搜索', '取消'],
  ['a search for materials', 'Material', '搜索', '取消'],
] as const)('the back button closes %s before it leaves the screen', async (_, route, button, content) => {
  const { open, press, settled, store } = await openTestApp({ as: '13800000005' });
  const pressBack = async () => {
    act(() => void DeviceEventEmitter.emit('hardwareBackPress'));
    await settled();
  };
  await open(route, {});
  await press(button);
  expect(screen.getByText(content)).toBeOnTheScreen();
  await pressBack();
  expect(screen.queryByText(content)).toBeNull();
  expect(store.getState().router.currentRoute).toBe(route);
  await pressBack();
  expect(store.getState().router.currentRoute).toBe('HomeNavigator');
});
