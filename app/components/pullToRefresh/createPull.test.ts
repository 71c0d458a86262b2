import { createPull, getContentDistance, type PullState } from './createPull';

test.each([
  [-50, 0],
  [120, 60],
  [160, 80],
  [360, 130],
])('moving the finger by %d pulls the content down by %d', (travel, distance) => {
  expect(getContentDistance(travel)).toBeCloseTo(distance);
});

test("the content doesn't follow a very long pull", () => {
  expect(getContentDistance(100_000)).toBeLessThan(180);
});

function startPull(refresh = jest.fn(() => Promise.resolve())) {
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
  return { pull, refresh, states, drag, finishAnimation: () => whenBack() };
}

test('releasing the content far enough down reloads, and the content stays there until that has finished', async () => {
  const { states, drag, finishAnimation } = startPull();
  drag(60, 170);
  expect(states).toEqual(['pulling', 'ready', 'refreshing']);
  await Promise.resolve();
  finishAnimation();
  expect(states.slice(3)).toEqual(['finished', 'free']);
});

test("doesn't reload if the finger has moved up again", () => {
  const { refresh, drag, finishAnimation, pull } = startPull();
  drag(60, 400, 150);
  finishAnimation();
  expect(refresh).not.toHaveBeenCalled();
  expect(pull.getState()).toBe('free');
});

test('shows that a reload has failed', async () => {
  const { states, drag } = startPull(jest.fn(() => Promise.reject(new Error('No network'))));
  drag(170);
  await Promise.resolve();
  await Promise.resolve();
  expect(states.at(-1)).toBe('failed');
});

test("the end of an earlier reload doesn't affect a new pull", async () => {
  const { pull, drag } = startPull();
  drag(170);
  pull.begin();
  pull.move(20);
  await Promise.resolve();
  await Promise.resolve();
  expect(pull.getState()).toBe('ready');
});
