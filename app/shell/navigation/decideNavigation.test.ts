import { decideNavigation } from './decideNavigation';

const quiet = { isPaused: false, isTap: false, isSourceClosed: false };
const paused = { ...quiet, isPaused: true };
const tapped = { ...paused, isTap: true };

test.each([
  ['a tap', 'Navigation/NAVIGATE', { ...quiet, isTap: true }, 'go'],
  ['a second tap', 'Navigation/NAVIGATE', tapped, 'drop'],
  ['a second tap that replaces the stack', 'Navigation/RESET', tapped, 'drop'],
  ['a tap on the way back', 'Navigation/BACK', tapped, 'wait'],
  ['an answer, a timer or an effect', 'Navigation/NAVIGATE', paused, 'wait'],
  ['new parameters', 'Navigation/SET_PARAMS', paused, 'go'],
  ['a screen that was left', 'Navigation/NAVIGATE', { ...quiet, isSourceClosed: true }, 'drop'],
  ['a screen that was left meanwhile', 'Navigation/NAVIGATE', { ...paused, isSourceClosed: true }, 'drop'],
] as const)('%s', (_, type, traffic, way) => {
  expect(decideNavigation(type, traffic)).toBe(way);
});
