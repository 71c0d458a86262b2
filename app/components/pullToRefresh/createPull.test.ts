import { createPull, getContentDistance, type PullState } from './createPull';

test.each([
  [-50, 0],
  [120, 60],
  [160, 80],
  [360, 130],
])('a finger that travelled %d has pulled the content down by %d', (travel, distance) => {
  expect(getContentDistance(travel)).toBeCloseTo(distance);
});

test('however long the pull, the content stops', () => {
  expect(getContentDistance(100_000)).toBeLessThan(180);
});

function start(refresh = jest.fn(() => Promise.resolve())) {
  let distance = 0;
  let whenBack = () => {};
  const states: PullState[] = [];
  const pull = createPull({
    refresh,
    getDistance: () => distance,
    show: (next) => {
      distance = next;
    },
    animateBack: (_, then) => {
      distance = 0;
      whenBack = then;
    },
  });
  pull.subscribe(() => states.push(pull.getState()));
  const drag = (...travels: number[]) => {
    pull.begin();
    for (const travel of travels) pull.move(travel);
    pull.end();
  };
  return { pull, refresh, states, drag, settle: () => whenBack() };
}

test('letting go far enough down reloads, and the content stays until that is over', async () => {
  const { states, drag, settle } = start();
  drag(60, 170);
  expect(states).toEqual(['pulling', 'ready', 'refreshing']);
  await Promise.resolve();
  settle();
  expect(states.slice(3)).toEqual(['finished', 'free']);
});

test('a pull that is taken back does not reload', () => {
  const { refresh, drag, settle, pull } = start();
  drag(60, 400, 150);
  settle();
  expect(refresh).not.toHaveBeenCalled();
  expect(pull.getState()).toBe('free');
});

test('a failed reload is told', async () => {
  const { states, drag } = start(jest.fn(() => Promise.reject(new Error('No network'))));
  drag(170);
  await Promise.resolve();
  await Promise.resolve();
  expect(states.at(-1)).toBe('failed');
});

test('the end of an earlier reload does not move a newer pull', async () => {
  const { pull, drag } = start();
  drag(170);
  pull.begin();
  pull.move(20);
  await Promise.resolve();
  await Promise.resolve();
  expect(pull.getState()).toBe('ready');
});
