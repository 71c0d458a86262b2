import { act, screen } from '@testing-library/react-native';
import { alert } from 'app/components/dialog/alertDialog';
import { openTestApp } from 'app/testing/testApp';
import { handleBackKey, openLayer } from './layers';

test('a screen reader reaches only the topmost visible overlay', async () => {
  const { open } = await openTestApp();
  await open('AboutUs');
  await act(async () => {
    alert('', '确定要删除吗?', [{ text: '取消' }]);
    // An overlay of a covered screen opens later, and has to be ignored.
    openLayer(
      () => true,
      () => false,
    );
  });
  expect(screen.getByText('取消')).toBeOnTheScreen();
  expect(screen.queryByText('曜岑集团简介')).toBeNull();
  await act(async () => void handleBackKey());
  expect(screen.getByText('曜岑集团简介')).toBeOnTheScreen();
});
