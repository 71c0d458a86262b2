import { fireEvent, screen } from '@testing-library/react-native';
import { simulateDevice } from 'app/testing/simulateDevice';
import { openTestApp } from 'app/testing/testApp';
import { findPerson } from 'backend/domain/accounts/people';
import { createVerifiedIdentity } from 'backend/domain/wallet/identities';

const OWNER = 1007;
const SUBMISSION = 'POST /api/quorvel/newretail/wallet/accounts/create';

test('a user whose identity was rejected can submit it again, and the form keeps its input if that fails', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000007' });
  const identity = { ...createVerifiedIdentity(findPerson(backend.state.people, OWNER)), isRejected: true };
  backend.state.wallets.set(OWNER, { identity });
  await open('AuthReal');
  await screen.findByText('认证失败');
  const name = screen.getByPlaceholderText('请输入真实姓名');
  fireEvent.changeText(name, 'He 文博');
  await press('提交');
  await screen.findByText('请勿输入数字、字母、特殊字符、空格等');

  fireEvent.changeText(name, '何文渊');
  backend.addFault(`${SUBMISSION} 500`);
  await press('提交');
  expect(screen.getByDisplayValue('何文渊')).toBeOnTheScreen();
  expect(screen.queryByText('资料上传中...')).toBeNull();

  backend.state.faults.length = 0;
  backend.addFault(`${SUBMISSION} lost`);
  await press('提交');
  expect(screen.queryByText(/当前网络异常/)).toBeNull();
  await press('完成');
  await screen.findByText('审核中');
  expect(screen.queryByText('提交')).toBeNull();
  expect(backend.state.wallets.get(OWNER)?.identity?.name).toBe('何文渊');
});

test('the tag 未实名认证 disappears from the Me tab once the user has been verified', async () => {
  const { open, press, backend } = await openTestApp({ as: '13800000007' });
  await open('Me');
  await screen.findByText('未实名认证');
  backend.state.wallets.set(OWNER, {
    identity: createVerifiedIdentity(findPerson(backend.state.people, OWNER)),
  });
  await press('实名认证');
  await screen.findByText('已认证');
  await press('返回');
  expect(screen.queryByText('未实名认证')).toBeNull();
});

test('shows that the user has been verified when they return to the app after the review', async () => {
  const { open, backend, advanceTime } = await openTestApp({ as: '13800000007' });
  const identity = {
    ...createVerifiedIdentity(findPerson(backend.state.people, OWNER)),
    submittedAt: backend.state.now(),
  };
  backend.state.wallets.set(OWNER, { identity });
  await open('AuthReal');
  await screen.findByText('审核中');
  advanceTime(3_600_000);
  simulateDevice.setAppState('active');
  await screen.findByText('已认证');
});
