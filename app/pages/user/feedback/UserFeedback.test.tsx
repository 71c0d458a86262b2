import { act, screen } from '@testing-library/react-native';
import { phoneTells } from 'app/testing/phoneTells';
import { openTestApp } from 'app/testing/testApp';

test('categories that failed to load arrive while the form is open', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { open, mall } = await openTestApp({ as: '13800000001' });
  mall.addFault('GET /api/feedback/category 500');
  await open('UserFeedback');
  expect(screen.getByText('请选择反馈类型')).toBeOnTheScreen();
  mall.state.faults.length = 0;
  act(() => phoneTells.appState('active'));
  expect(await screen.findByText('功能建议')).toBeOnTheScreen();
});
