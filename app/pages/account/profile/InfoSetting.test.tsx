import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { type PickedImage, pickImages, resizeImage, type UploadImage } from 'app/core/device/imagePicker';
import { uploadImage } from 'app/services/upload';
import { openTestApp } from 'app/testing/testApp';

jest.mock('app/core/device/imagePicker');
jest.mock('app/services/upload');

const SAVE = 'PUT /api/quorvel/user/my-profile';

test('two quick changes of the profile are both saved', async () => {
  const { open, press, settled, backend } = await openTestApp({ as: '13800000001' });
  await open('InfoSetting');
  backend.addFault(`${SAVE} 200ms`);
  await press('性别');
  fireEvent.press(screen.getByText('男'));
  fireEvent.press(screen.getByText('邮箱'));
  fireEvent.changeText(await screen.findByDisplayValue(''), 'lin@yaocen.com');
  fireEvent.press(screen.getByText('确定'));
  await waitFor(() => expect(backend.requestsTo(SAVE)).toHaveLength(2));
  await settled();
  expect(backend.requestsTo(SAVE)[1].body).toMatchObject({ gender: 1, email: 'lin@yaocen.com' });
});

test('the email prompt stays open after an invalid address', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000001' });
  await open('InfoSetting');
  await press('邮箱');
  fireEvent.changeText(screen.getByDisplayValue(''), 'lin@');
  await press('确定');
  expect(screen.getByText('请输入正确的邮箱格式')).toBeVisible();
  fireEvent.changeText(screen.getByDisplayValue('lin@'), 'lin@yaocen.com ');
  await press('确定');
  expect(backend.requestsTo(SAVE)[0].body).toMatchObject({ email: 'lin@yaocen.com' });
});

test("a change made before the profile has loaded doesn't erase its other fields", async () => {
  const { store, settled, backend } = await openTestApp({ as: '13800000001' });
  store.dispatch({ type: 'user/success', payload: { userInfo: {} } });
  store.dispatch({ type: 'user/updateProfile', payload: { changeInfo: { gender: 1 } } });
  await settled();
  expect(backend.requestsTo(SAVE)[0].body).toMatchObject({
    gender: 1,
    nickname: '林小满',
    mobile: '13800000001',
  });
});

test("a profile picture isn't saved if another user logs in during the upload", async () => {
  const { open, press, settled, store, backend } = await openTestApp({ as: '13800000001' });
  let finishUpload = (_address: string) => {};
  jest.mocked(pickImages).mockResolvedValue([{} as PickedImage]);
  jest.mocked(resizeImage).mockResolvedValue({} as UploadImage);
  jest.mocked(uploadImage).mockReturnValue(
    new Promise((resolve) => {
      finishUpload = resolve;
    }),
  );
  await open('InfoSetting');
  await press('头像');
  const user = { loginBy: '13800000002', password: 'Aa123456', isCompany: false };
  await act(() => store.dispatch({ type: 'user/login', payload: { user, isFastLogin: false } }));
  await settled();
  finishUpload('https://img.example/a');
  await settled();
  expect(backend.requestsTo(SAVE)).toEqual([]);
});
