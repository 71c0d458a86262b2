import { eventBus } from './eventBus';
import { Csrf } from './globals';

const listen = (options: { once?: boolean; replay?: boolean } = {}) => {
  const received: string[] = [];
  const stop = eventBus.register('csrf', { ...options, callback: (token) => received.push(token) });
  return { received, stop };
};

test('calls a listener only once unless `once` is false', () => {
  const single = listen();
  const permanent = listen({ once: false });
  Csrf.set('one');
  Csrf.set('two');
  permanent.stop();
  Csrf.set('three');
  expect(single.received).toEqual(['one']);
  expect(permanent.received).toEqual(['one', 'two']);
});

test('replays the persisted value to late listeners unless `replay` is false', () => {
  Csrf.set('one');
  const late = listen();
  const latePermanent = listen({ once: false });
  const withoutReplay = listen({ replay: false });
  Csrf.set('two');
  expect(late.received).toEqual(['one']);
  expect(latePermanent.received).toEqual(['one', 'two']);
  expect(withoutReplay.received).toEqual(['two']);
});

test("an event without `persist` doesn't change the persisted value", () => {
  Csrf.set('kept');
  eventBus.trigger('csrf', 'passing');
  expect(listen().received).toEqual(['kept']);
});
