import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

const SAVE = 'PUT /api/quorvel/user/my-profile';

test('a change that follows another at once keeps it', async () => {
  const { open, press, settled, mall } = await openTestApp({ as: '13800000001' });
  await open('InfoSetting');
  mall.addFault(`${SAVE} 200ms`);
  await press('性别');
  fireEvent.press(screen.getByText('男'));
  fireEvent.press(screen.getByText('邮箱'));
  fireEvent.changeText(await screen.findByDisplayValue(''), 'lin@yaocen.com');
  fireEvent.press(screen.getByText('确定'));
  await waitFor(() => expect(mall.asked(SAVE)).toHaveLength(2));
  await settled();
  expect(mall.asked(SAVE)[1].body).toMatchObject({ gender: 1, email: 'lin@yaocen.com' });
});

test('a change made before the profile is there loses nothing of it', async () => {
  const { store, settled, mall } = await openTestApp({ as: '13800000001' });
  store.dispatch({ type: 'user/success', payload: { userInfo: {} } });
  store.dispatch({ type: 'user/updateProfile', payload: { changeInfo: { gender: 1 } } });
  await settled();
  expect(mall.asked(SAVE)[0].body).toMatchObject({ gender: 1, nickname: '林小满', mobile: '13800000001' });
});
