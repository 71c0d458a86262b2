import { findMisplacedViews, isRebuilt } from './layers';
import type { Props, View } from './View';

const view = (name: string, props: Props = {}, children: View[] = [], native = 'RCTView'): View => ({
  identity: { tag: 0, name: native, handle: { return: null, type: { name }, memoizedProps: null } },
  props,
  children,
});

test.each<[string, Props, boolean]>([
  ['only groups', { pointerEvents: 'box-none', position: 'absolute' }, true],
  ['has a colour, but keeps nothing together', { backgroundColor: 0xffffff }, true],
  ['is kept', { collapsable: false }, false],
  ['has a place of its own', { zIndex: 0 }, false],
])('a sheet lies over the message after it when the view around it %s', (_, around, isOver) => {
  const sheet = view('Sheet', { zIndex: 1 });
  const faults = findMisplacedViews([
    view('Screen', { nativeID: 'screen' }, [view('Sheets', around, [sheet]), view('Message')]),
  ]);
  expect(faults.some((fault) => fault.startsWith('On Android Sheet lies over Message'))).toBe(isOver);
});

test.each<[string, Props, boolean]>([
  ['only groups', {}, true],
  ['is kept', { collapsable: false }, false],
])('a tab that %s is taken apart when it goes out of sight', (_, props, isApart) => {
  const tab = (opacity: number) =>
    view('Tab', { ...props, opacity }, [view('Screen', {}, [view('List', {}, [], 'RCTScrollView')])]);
  expect(isRebuilt(tab(1), tab(0))).toBe(isApart);
});
