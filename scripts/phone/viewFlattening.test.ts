import type { Props, View } from './View';
import { findMisplacedViews, isRebuilt } from './viewFlattening';

const view = (name: string, props: Props = {}, children: View[] = [], native = 'RCTView'): View => ({
  identity: { tag: 0, name: native, handle: { return: null, type: { name }, memoizedProps: null } },
  props,
  children,
});

test.each<[string, string, Props]>([
  ['reports', 'only groups views', { pointerEvents: 'box-none', position: 'absolute' }],
  ['reports', 'only has a background color', { backgroundColor: 0xffffff }],
  ["doesn't report", "isn't collapsable", { collapsable: false }],
  ["doesn't report", 'has a zIndex itself', { zIndex: 0 }],
])(
  'findMisplacedViews %s that a sheet with a zIndex covers the message, if its parent %s',
  (verb, _, parent) => {
    const sheet = view('Sheet', { zIndex: 1 });
    const problems = findMisplacedViews([
      view('Screen', { nativeID: 'screen' }, [view('Sheets', parent, [sheet]), view('Message')]),
    ]);
    expect(problems.some((problem) => problem.includes('Sheet covers Message'))).toBe(verb === 'reports');
  },
);

test.each<[boolean, Props]>([
  [true, {}],
  [false, { collapsable: false }],
])('isRebuilt returns %p if a tab with a list and the props %j becomes transparent', (expected, props) => {
  const tab = (opacity: number) =>
    view('Tab', { ...props, opacity }, [view('Screen', {}, [view('List', {}, [], 'RCTScrollView')])]);
  expect(isRebuilt(tab(1), tab(0))).toBe(expected);
});
