import { act, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';
import { HomeTabBar } from './HomeTabBar';

test('the other tabs are still shown if the tab that operators configure fails to render', async () => {
  const report = jest.spyOn(console, 'error').mockImplementation();
  const { store } = await openTestApp({ show: <HomeTabBar /> });
  const value = '{"name":"活动","img":{}}';
  act(() => store.dispatch({ type: 'system/querySuccess', payload: { 'app.bottom.setting': { value } } }));
  expect(screen.queryByText('活动')).toBeNull();
  screen.getByText('分类');
  report.mockRestore();
});
