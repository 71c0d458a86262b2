import { goBack, navigateTo, openRoute, resetTo, setParams } from 'app/core/navigation/actions';
import { getCurrentScreen, type NavigationState } from 'app/core/navigation/state';
import type { RouteName } from 'app/pages/index';
import { initialNavigation, routerReducer } from './routerReducer';

/** Opens the screens one after another; "<" goes back. */
const walk = (steps: string[]) =>
  steps.reduce(
    (state, step) => routerReducer(state, step === '<' ? goBack() : openRoute(step as RouteName, { step })),
    initialNavigation,
  );

/** The route names of the stack. The first one is the active tab. */
const stack = ({ routes }: NavigationState) =>
  routes.map(({ routeName, routes: tabs, index = 0 }) => tabs?.[index].routeName ?? routeName).join(' ');

const filled = (count: number, name: string) => Array<string>(count).fill(name);

test.each([
  [['OrderDetail', 'OrderDetail'], 'Home OrderDetail'],
  [['OrderList', 'OrderDetail', 'OrderList'], 'Home OrderList OrderDetail OrderList'],
  [filled(5, 'Item'), 'Home Item Item Item'],
  [['Item', 'DesignPage', 'Item'], 'Home Item DesignPage Item'],
  [
    [...filled(3, 'Item'), 'DesignPage', ...filled(4, 'Item')],
    'Home Item Item Item DesignPage Item Item Item',
  ],
  [['Item', 'Cart'], 'Cart'],
  [['Cart', 'Item', 'HomeNavigator'], 'Home'],
  [['Cart', 'Item', '<'], 'Cart'],
  [['Cart', '<'], 'Home'],
  [['Login', 'LoginInner', 'Login'], 'Home Login LoginInner'],
  [['<'], 'Home'],
])('opening %j ("<" goes back) results in the stack "%s"', (steps, expected) => {
  expect(stack(walk(steps))).toBe(expected);
});

test('opening a route twice in a row keeps only the second screen, with its own params', () => {
  const first = routerReducer(initialNavigation, navigateTo('OrderDetail', { orderId: 1 }));
  const second = routerReducer(first, navigateTo('OrderDetail', { orderId: 2 }));
  expect(getCurrentScreen(second).params).toEqual({ orderId: 2 });
});

test('`goBack` with a key closes that screen and those above it, and ignores a closed screen', () => {
  const state = walk(['OrderList', 'OrderDetail', 'Logistics']);
  const [, list, detail] = state.routes;
  const back = routerReducer(state, goBack(detail.key));
  expect(stack(back)).toBe('Home OrderList');
  expect(routerReducer(back, goBack(detail.key))).toBe(back);
  expect(stack(routerReducer(back, goBack(list.key)))).toBe('Home');
});

test('a screen that closes below a login form leaves the form open', () => {
  const state = walk(['Address', 'AddAddress', 'Login']);
  const [, , editor, login] = state.routes;
  expect(stack(routerReducer(state, goBack(editor.key)))).toBe('Home Address Login');
  expect(stack(routerReducer(state, goBack(login.key)))).toBe('Home Address AddAddress');
});

test('`goBack` on a tab shows the home tab, unless a screen covers the tabs', () => {
  expect(stack(routerReducer(walk(['Me']), goBack('Me')))).toBe('Home');
  expect(stack(routerReducer(walk(['Me', 'OrderList']), goBack('Me')))).toBe('Me OrderList');
});

test('`setParams` updates the params of screens and tabs', () => {
  const state = walk(['Cart', 'OrderDetail']);
  const changed = routerReducer(state, setParams(state.routes[1].key, { orderId: 5 }));
  expect(changed.routes[1].params).toEqual({ step: 'OrderDetail', orderId: 5 });
  const tab = routerReducer(walk(['Cart']), setParams('Cart', { selected: true }));
  expect(getCurrentScreen(tab).params).toEqual({ step: 'Cart', selected: true });
});

test('`resetTo` replaces the stack and shows its last screen', () => {
  const reset = resetTo({ routeName: 'HomeNavigator', params: {} }, { routeName: 'OrderList', params: {} });
  expect(stack(routerReducer(walk(['Item', 'Cart', 'Item']), reset))).toBe('Home OrderList');
});
