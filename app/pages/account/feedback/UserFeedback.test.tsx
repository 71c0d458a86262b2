import { act, screen } from '@testing-library/react-native';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';

test('feedback categories that failed to load are loaded again when the app returns to the foreground', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { open, backend } = await openTestApp({ as: '13800000001' });
  backend.addFault('GET /api/feedback/category 500');
  await open('UserFeedback');
  expect(screen.getByText('请选择反馈类型')).toBeOnTheScreen();
  backend.state.faults.length = 0;
  act(() => simulateDevice.setAppState('active'));
  expect(await screen.findByText('功能建议')).toBeOnTheScreen();
});
