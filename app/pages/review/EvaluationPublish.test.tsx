import { fireEvent, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

test("a review that wasn't saved can be submitted again after the user has checked the review list", async () => {
  const { open, press, back, backend, settled } = await openTestApp({ as: '13800000001' });
  backend.addFault('POST /api/comment 504');
  backend.addFault('GET /api/quorvel/comment/replies 504');
  await open('EvaluationCenter');
  fireEvent.press((await screen.findAllByText('评价晒单'))[0]);
  fireEvent.changeText(await screen.findByPlaceholderText('请输入您的评价内容'), '很安静');
  await press('提交');
  backend.state.faults.length = 0;
  await press('去查看');
  expect(screen.getByText('评价中心')).toBeOnTheScreen();
  await back();
  await press('提交');
  await settled();
  expect(backend.requestsTo('POST /api/comment').map(({ status }) => status)).toEqual([504, 200]);
});

test('if the response to a follow-up was lost, the review list shows that it was saved', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  backend.addFault('POST /api/comment lost');
  backend.addFault('GET /api/quorvel/comment/replies 504');
  await open('EvaluationCenter', { activeTab: 'commented' });
  await press('追加评价');
  fireEvent.changeText(await screen.findByPlaceholderText('请输入您的评价内容'), '一年后还是很安静');
  await press('提交');
  await press('去查看');
  await screen.findByText('查看评价');
  expect(screen.queryByText('追加评价')).toBeNull();
});
