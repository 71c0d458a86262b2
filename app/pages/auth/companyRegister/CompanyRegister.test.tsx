import { act, fireEvent, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const LOOK_UP = 'POST /api/quorvel/user/company/relation';

test('looks up the company only after the user stops typing, and clears it when the email address changes', async () => {
  const { open, press, settled, backend } = await openTestApp();
  await open('CompanyRegister');
  await press('同意并接受');
  await press('企业邮箱注册');

  type('企业邮箱', 'li@yuan.com');
  type('企业邮箱', 'li@yuanshan.com');
  expect(await screen.findByDisplayValue('远山贸易有限公司')).toBeOnTheScreen();
  expect(backend.requestsTo(LOOK_UP)).toHaveLength(1);

  type('企业邮箱', 'li@private.com');
  await act(async () => {});
  expect(screen.queryByDisplayValue('远山贸易有限公司')).toBeNull();
  await press('完成');
  expect(screen.getByText(/该账号未关联至任何企业/)).toBeOnTheScreen();
  await settled();
});
