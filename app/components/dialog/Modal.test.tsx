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

/** Answers whether something that lies over the screen took the key. */
function pressBackKey() {
  let isTaken = false;
  act(() => {
    isTaken = handleBackKey();
  });
  return isTaken;
}

const isShown = () => screen.queryByText(/HomeNavigator/) !== null;

test("a modal lives with its owner's state, store and navigation", async () => {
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

test('a modal that waits for its button takes no other tap', async () => {
  const { press } = await openTestApp({ show: <Owner maskClosable /> });
  await press('打开');
  fireEvent.press(screen.getByText('一会儿再加'));
  fireEvent.press(screen.getByText('关闭'));
  expect(pressBackKey()).toBe(true);
  await screen.findByText('HomeNavigator 1');
  await press('关闭');
  await waitFor(() => expect(isShown()).toBe(false));
});

test('the back key closes a modal that a tap beside it would close', async () => {
  const { press } = await openTestApp({ show: <Owner maskClosable /> });
  await press('打开');
  expect(pressBackKey()).toBe(true);
  expect(pressBackKey()).toBe(false);
});

test("a covered screen's modal is out of sight and leaves the back key alone", async () => {
  const { open, press } = await openTestApp();
  await open('Gallery', { section: 'Dialogs' });
  await press('Modal');
  await screen.findByText('选择送货时间');
  await open('AboutUs');
  expect(screen.queryByText('选择送货时间')).toBeNull();
  expect(pressBackKey()).toBe(false);
});
