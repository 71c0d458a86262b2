import { fireEvent, screen } from '@testing-library/react-native';
import { phoneTells } from 'app/testing/phoneTells';
import { openTestApp } from 'app/testing/testApp';
import { verified } from 'backend/records/identities';
import { personById } from 'backend/records/people';

const OWNER = 1007;
const SUBMISSION = 'POST /api/quorvel/newretail/wallet/accounts/create';

test('who was refused tells it again; what was typed outlives a failure', async () => {
  const { open, press, mall } = await openTestApp({ as: '13800000007' });
  const identity = { ...verified(personById(mall.state.people, OWNER)), isRefused: true };
  mall.state.wallets.set(OWNER, { identity });
  await open('AuthReal');
  await screen.findByText('认证失败');
  const name = screen.getByPlaceholderText('请输入真实姓名');
  fireEvent.changeText(name, 'He 文博');
  await press('提交');
  await screen.findByText('请勿输入数字、字母、特殊字符、空格等');

  fireEvent.changeText(name, '何文渊');
  mall.addFault(`${SUBMISSION} 500`);
  await press('提交');
  expect(screen.getByDisplayValue('何文渊')).toBeOnTheScreen();
  expect(screen.queryByText('资料上传中...')).toBeNull();

  mall.state.faults.length = 0;
  mall.addFault(`${SUBMISSION} lost`);
  await press('提交');
  expect(screen.queryByText(/当前网络异常/)).toBeNull();
  await press('完成');
  await screen.findByText('审核中');
  expect(screen.queryByText('提交')).toBeNull();
  expect(mall.state.wallets.get(OWNER)?.identity?.name).toBe('何文渊');
});

test('once verified, the Me tab no longer says otherwise', async () => {
  const { open, press, mall } = await openTestApp({ as: '13800000007' });
  await open('Me');
  await screen.findByText('未实名认证');
  mall.state.wallets.set(OWNER, { identity: verified(personById(mall.state.people, OWNER)) });
  await press('实名认证');
  await screen.findByText('已认证');
  await press('返回');
  expect(screen.queryByText('未实名认证')).toBeNull();
});

test('a user who returns to the app finds the review finished', async () => {
  const { open, mall, passTime } = await openTestApp({ as: '13800000007' });
  const identity = { ...verified(personById(mall.state.people, OWNER)), toldAt: mall.state.now() };
  mall.state.wallets.set(OWNER, { identity });
  await open('AuthReal');
  await screen.findByText('审核中');
  passTime(3_600_000);
  phoneTells.appState('active');
  await screen.findByText('已认证');
});
