import { act, screen } from '@testing-library/react-native';
import { showDialog } from 'app/components/dialog/dialogStack';
import { Text } from 'app/components/kit/Text';
import { RNModal } from 'app/components/overlay/RNModal';
import { Popup } from 'app/components/sheet/Popup';
import { openTestApp } from 'app/testing/testApp';
import { useState } from 'react';
import { handleBackKey } from './layers';

function Broken(): never {
  throw new Error('no data');
}

/** A screen that can open a modal with broken content. */
function Screen() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Text onPress={() => setOpen(true)}>商品</Text>
      <RNModal visible={isOpen}>
        <Broken />
      </RNModal>
    </>
  );
}

test.each<[string, (press: (text: string) => Promise<void>) => unknown]>([
  ['a sheet that fails to render', () => Popup.show(<Broken />)],
  ['a dialog that fails to render', () => showDialog({ renderContent: () => <Broken /> })],
  [
    'a dialog whose `renderContent` throws',
    () => {
      showDialog({ renderContent: Broken });
    },
  ],
  ['a modal that fails to render', (press) => press('商品')],
])('closes %s, and leaves the screen usable', async (_, open) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const { press } = await openTestApp({ show: <Screen /> });
  await act(async () => void (await open(press)));
  expect(screen.getByText('商品')).toBeOnTheScreen();
  expect(screen.getByText('页面出了点问题')).toBeOnTheScreen();
  expect(handleBackKey()).toBe(false);
});
