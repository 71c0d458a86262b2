import { decideNavigation } from './decideNavigation';

const idle = { isPaused: false, isTap: false, isSourceClosed: false };
const paused = { ...idle, isPaused: true };
const tapped = { ...paused, isTap: true };

test.each([
  ['go', 'a tap', 'Navigation/NAVIGATE', { ...idle, isTap: true }],
  ['drop', 'a second tap during the pause', 'Navigation/NAVIGATE', tapped],
  ['drop', 'a second tap that replaces the stack', 'Navigation/RESET', tapped],
  ['wait', 'a second tap that goes back', 'Navigation/BACK', tapped],
  ['wait', 'a response, timer or effect during the pause', 'Navigation/NAVIGATE', paused],
  ['go', 'new params during the pause', 'Navigation/SET_PARAMS', paused],
  ['drop', 'a closed screen', 'Navigation/NAVIGATE', { ...idle, isSourceClosed: true }],
  ['drop', 'a closed screen during the pause', 'Navigation/NAVIGATE', { ...paused, isSourceClosed: true }],
] as const)("`decideNavigation` returns '%s' for %s", (decision, _, type, conditions) => {
  expect(decideNavigation(type, conditions)).toBe(decision);
});
