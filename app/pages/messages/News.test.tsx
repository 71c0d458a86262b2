import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

test('marks opened messages as read, and removes a message only after the server has deleted it', async () => {
  const { open, press, back, settled, backend } = await openTestApp({ as: '13800000001' });
  await open('News');
  const badges = screen.getAllByText('1').length;
  await press('促销信息');
  expect(await screen.findByText('冰箱以旧换新')).toBeOnTheScreen();

  const remove = async () => {
    await press('删除');
    fireEvent.press(screen.getAllByText('删除')[1]);
    await settled();
  };
  backend.addFault('DELETE /api/msg/center/* false');
  await remove();
  expect(await screen.findByText('当前网络异常，请稍后重试')).toBeOnTheScreen();
  backend.state.faults.length = 0;
  await remove();
  expect(await screen.findByText('还没有最新消息，看看历史消息吧~')).toBeOnTheScreen();
  await back();
  await waitFor(() => expect(screen.getAllByText('1')).toHaveLength(badges - 1));
});
