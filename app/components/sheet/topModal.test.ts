import { handleBackKey } from 'app/components/overlay/layers';
import { showModalQueue } from './showModalQueue';
import { topModal } from './topModal';

const onScreen = () => (topModal.get().isVisible ? topModal.get().sheets[0].content : undefined);
const passed = () => jest.advanceTimersByTime(50);

beforeEach(() => {
  jest.useFakeTimers();
  topModal.showWithContent('nothing');
  topModal.hide();
});

test('a queued sheet comes back when the one over it closes', () => {
  topModal.showQueue('consent');
  topModal.showQueue('privacy policy');
  expect(onScreen()).toBe('privacy policy');
  topModal.hide();
  expect(onScreen()).toBeUndefined();
  passed();
  expect(onScreen()).toBe('consent');
  topModal.hide();
  passed();
  expect(topModal.isHidden()).toBe(true);
});

test('a sheet that opens right after a close stays, and the closed one does not come back', () => {
  topModal.showQueue('consent');
  topModal.showQueue('privacy policy');
  topModal.hide();
  topModal.showQueue('legal notice');
  passed();
  expect(onScreen()).toBe('legal notice');
  topModal.hide();
  passed();
  expect(onScreen()).toBe('consent');
});

test('showing content at once drops everything that waits', () => {
  topModal.showQueue('consent');
  topModal.showWithContent('regions');
  topModal.hide();
  passed();
  expect(topModal.isHidden()).toBe(true);
});

test('a sheet closes itself late without closing what lies over it', () => {
  let close = () => {};
  showModalQueue({
    renderContent: ({ hide }) => {
      close = hide;
      return 'consent';
    },
  });
  topModal.showQueue('privacy policy');
  close();
  expect(onScreen()).toBe('privacy policy');
  topModal.hide();
  passed();
  expect(topModal.isHidden()).toBe(true);
  topModal.showWithContent('regions');
  close();
  expect(onScreen()).toBe('regions');
});

test('the back key closes the newest sheet, unless that leaves it to the screen', () => {
  topModal.showQueue('consent', { ignoreBackKey: true });
  topModal.showQueue('regions');
  expect(handleBackKey()).toBe(true);
  expect(handleBackKey()).toBe(false);
  passed();
  expect(onScreen()).toBe('consent');
  expect(handleBackKey()).toBe(false);
  expect(onScreen()).toBe('consent');
});

test('afterShow and the callback of hide are called for a real change only', () => {
  const afterShow = jest.fn();
  const callback = jest.fn();
  topModal.hide(callback);
  expect(callback).not.toHaveBeenCalled();
  topModal.showWithContent('regions', { afterShow });
  topModal.showWithContent('towns', { afterShow });
  expect(afterShow).toHaveBeenCalledTimes(1);
  topModal.hide(callback);
  expect(callback).toHaveBeenCalledTimes(1);
});
