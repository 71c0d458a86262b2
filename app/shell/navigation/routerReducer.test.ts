import { goBack, navigateTo, openRoute, resetTo, setParams } from 'app/core/navigation/actions';
import { getCurrentScreen, type NavigationState } from 'app/core/navigation/state';
import type { RouteName } from 'app/pages/index';
import { initialNavigation, routerReducer } from './routerReducer';

/** Opens the screens one after the other; "<" goes back. */
const walk = (steps: string[]) =>
  steps.reduce(
    (state, step) => routerReducer(state, step === '<' ? goBack() : openRoute(step as RouteName, { step })),
    initialNavigation,
  );

/** The stack as text; the tabs stand by the name of the active one. */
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
])('%p leaves %s', (steps, expected) => {
  expect(stack(walk(steps))).toBe(expected);
});

test('the newest of two equal screens stays, with its own parameters', () => {
  const first = routerReducer(initialNavigation, navigateTo('OrderDetail', { orderId: 1 }));
  const second = routerReducer(first, navigateTo('OrderDetail', { orderId: 2 }));
  expect(getCurrentScreen(second).params).toEqual({ orderId: 2 });
});

test('a screen goes back from itself, wherever it lies, and a closed one does nothing', () => {
  const state = walk(['OrderList', 'OrderDetail', 'Logistics']);
  const [, list, detail] = state.routes;
  const back = routerReducer(state, goBack(detail.key));
  expect(stack(back)).toBe('Home OrderList');
  expect(routerReducer(back, goBack(detail.key))).toBe(back);
  expect(stack(routerReducer(back, goBack(list.key)))).toBe('Home');
});

test('a screen that closes under a login leaves the login where it is', () => {
  const state = walk(['Address', 'AddAddress', 'Login']);
  const [, , editor, login] = state.routes;
  expect(stack(routerReducer(state, goBack(editor.key)))).toBe('Home Address Login');
  expect(stack(routerReducer(state, goBack(login.key)))).toBe('Home Address AddAddress');
});

test('a tab goes back to the first one, but closes nothing that covers it', () => {
  expect(stack(routerReducer(walk(['Me']), goBack('Me')))).toBe('Home');
  expect(stack(routerReducer(walk(['Me', 'OrderList']), goBack('Me')))).toBe('Me OrderList');
});

test('parameters change in place, also those of a tab', () => {
  const state = walk(['Cart', 'OrderDetail']);
  const changed = routerReducer(state, setParams(state.routes[1].key, { orderId: 5 }));
  expect(changed.routes[1].params).toEqual({ step: 'OrderDetail', orderId: 5 });
  const tab = routerReducer(walk(['Cart']), setParams('Cart', { chosen: true }));
  expect(getCurrentScreen(tab).params).toEqual({ step: 'Cart', chosen: true });
});

test('a reset shows the last of its screens', () => {
  const reset = resetTo({ routeName: 'HomeNavigator', params: {} }, { routeName: 'OrderList', params: {} });
  expect(stack(routerReducer(walk(['Item', 'Cart', 'Item']), reset))).toBe('Home OrderList');
});
