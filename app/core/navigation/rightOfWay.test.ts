import { goBack, navigateTo, setParams } from './actions';
import { rightOfWay } from './rightOfWay';
import { initialNavigation } from './routerReducer';

const open = navigateTo('Category');
const quiet = { isPaused: false, isTap: false, isStale: false };
const paused = { ...quiet, isPaused: true };
const tap = { ...paused, isTap: true };

test.each([
  ['a tap', open, { ...quiet, isTap: true }, 'go'],
  ['a second tap', open, tap, 'drop'],
  ['an answer in the pause', open, paused, 'wait'],
  ['a tap that goes back in the pause', goBack(), tap, 'wait'],
  ['new parameters in the pause', setParams('Cart', {}), paused, 'go'],
  ['a tab of its own accord', { ...open, from: 'Cart' }, paused, 'wait'],
  ['a screen that is gone', { ...open, from: 'route-0' }, quiet, 'drop'],
  ['a former account', open, { ...paused, isStale: true }, 'drop'],
])('%s', (_, request, traffic, way) => {
  expect(rightOfWay(request, initialNavigation, traffic)).toBe(way);
});
