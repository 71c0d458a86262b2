import { handleBackKey } from 'app/components/overlay/layers';
import { showModalQueue } from './showModalQueue';
import { topModal } from './topModal';

const getVisibleContent = () => (topModal.get().isVisible ? topModal.get().sheets[0].content : undefined);
const waitForNextSheet = () => jest.advanceTimersByTime(50);

beforeEach(() => {
  jest.useFakeTimers();
  topModal.showWithContent('nothing');
  topModal.hide();
});

test('a queued sheet comes back when the one on top of it closes', () => {
  topModal.showQueue('consent');
  topModal.showQueue('privacy policy');
  expect(getVisibleContent()).toBe('privacy policy');
  topModal.hide();
  expect(getVisibleContent()).toBeUndefined();
  waitForNextSheet();
  expect(getVisibleContent()).toBe('consent');
  topModal.hide();
  waitForNextSheet();
  expect(topModal.isHidden()).toBe(true);
});

test("a sheet that opens right after another one has closed stays, and the closed one doesn't come back", () => {
  topModal.showQueue('consent');
  topModal.showQueue('privacy policy');
  topModal.hide();
  topModal.showQueue('legal notice');
  waitForNextSheet();
  expect(getVisibleContent()).toBe('legal notice');
  topModal.hide();
  waitForNextSheet();
  expect(getVisibleContent()).toBe('consent');
});

test('`showWithContent` removes the queued sheets', () => {
  topModal.showQueue('consent');
  topModal.showWithContent('regions');
  topModal.hide();
  waitForNextSheet();
  expect(topModal.isHidden()).toBe(true);
});

test("closing a covered sheet doesn't close the one on top of it", () => {
  let close = () => {};
  showModalQueue({
    renderContent: ({ hide }) => {
      close = hide;
      return 'consent';
    },
  });
  topModal.showQueue('privacy policy');
  close();
  expect(getVisibleContent()).toBe('privacy policy');
  topModal.hide();
  waitForNextSheet();
  expect(topModal.isHidden()).toBe(true);
  topModal.showWithContent('regions');
  close();
  expect(getVisibleContent()).toBe('regions');
});

test('the back button closes the top sheet, unless the sheet leaves it to the screen', () => {
  topModal.showQueue('consent', { ignoreBackKey: true });
  topModal.showQueue('regions');
  expect(handleBackKey()).toBe(true);
  expect(handleBackKey()).toBe(false);
  waitForNextSheet();
  expect(getVisibleContent()).toBe('consent');
  expect(handleBackKey()).toBe(false);
  expect(getVisibleContent()).toBe('consent');
});

test('`afterShow` and the callback of `hide` are called only if a sheet has really opened or closed', () => {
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
