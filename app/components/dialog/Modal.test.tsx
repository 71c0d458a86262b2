import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { handleBackKey } from 'app/components/overlay/layers';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useAppState } from 'app/core/store/hooks';
import { wait } from 'app/core/wait';
import { openTestApp } from 'app/testing/testApp';
import { useState } from 'react';
import { Button } from '../kit/Button';
import { Text } from '../kit/Text';
import { Modal } from './Modal';

function Count({ count }: { count: number }) {
  const navigation = useNavigation();
  const tab = useAppState(({ router }) => router.currentRoute);
  return <Text>{`${tab} ${navigation ? count : ''}`}</Text>;
}

function Owner({ maskClosable }: { maskClosable: boolean }) {
  const [isOpen, setOpen] = useState(false);
  const [count, setCount] = useState(0);
  return (
    <>
      <Button onClick={() => setOpen(true)}>打开</Button>
      <Modal
        visible={isOpen}
        maskClosable={maskClosable}
        onClose={() => setOpen(false)}
        footer={[
          { text: '加一', onPress: () => setCount(count + 1) },
          { text: '一会儿再加', onPress: () => wait(200).then(() => setCount(count + 1)) },
          { text: '关闭', onPress: () => setOpen(false) },
        ]}
      >
        <Count count={count} />
      </Modal>
    </>
  );
}

/** Presses the system's back button. Returns whether an overlay has handled it. */
function pressBackKey() {
  let isHandled = false;
  act(() => {
    isHandled = handleBackKey();
  });
  return isHandled;
}

const isShown = () => screen.queryByText(/HomeNavigator/) !== null;

test("a modal can use its parent's state, the store and the navigation", async () => {
  const { press } = await openTestApp({ show: <Owner maskClosable={false} /> });
  expect(isShown()).toBe(false);
  await press('打开');
  await press('加一');
  expect(screen.getByText('HomeNavigator 1')).toBeTruthy();
  expect(pressBackKey()).toBe(true);
  expect(isShown()).toBe(true);
  await press('关闭');
  await screen.findByText('打开');
  expect(pressBackKey()).toBe(false);
});

test("a modal ignores other taps while a button's action is running", async () => {
  const { press } = await openTestApp({ show: <Owner maskClosable /> });
  await press('打开');
  fireEvent.press(screen.getByText('一会儿再加'));
  fireEvent.press(screen.getByText('关闭'));
  expect(pressBackKey()).toBe(true);
  await screen.findByText('HomeNavigator 1');
  await press('关闭');
  await waitFor(() => expect(isShown()).toBe(false));
});

test('the back button closes a modal that also closes on an outside tap', async () => {
  const { press } = await openTestApp({ show: <Owner maskClosable /> });
  await press('打开');
  expect(pressBackKey()).toBe(true);
  expect(pressBackKey()).toBe(false);
});

test('a modal is hidden and ignores the back button while another screen covers its own', async () => {
  const { open, press } = await openTestApp();
  await open('Gallery', { section: 'Dialogs' });
  await press('Modal');
  await screen.findByText('选择送货时间');
  await open('AboutUs');
  expect(screen.queryByText('选择送货时间')).toBeNull();
  expect(pressBackKey()).toBe(false);
});
