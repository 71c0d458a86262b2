import { eventBus } from './eventBus';
import { Csrf } from './valueHolders';

const listen = (options: { once?: boolean; replay?: boolean } = {}) => {
  const heard: string[] = [];
  const stop = eventBus.register('csrf', { ...options, callback: (token) => heard.push(token) });
  return { heard, stop };
};

test('who comes late hears the value that was kept, and each listener as often as it asked for', () => {
  const early = listen();
  Csrf.set('one');
  const late = listen();
  const lasting = listen({ once: false });
  const next = listen({ replay: false });
  Csrf.set('two');
  lasting.stop();
  Csrf.set('three');
  expect([early, late, lasting, next].map(({ heard }) => heard)).toEqual([
    ['one'],
    ['one'],
    ['one', 'two'],
    ['two'],
  ]);
});

test('an event that is not kept leaves the kept value', () => {
  Csrf.set('kept');
  eventBus.trigger('csrf', 'passing');
  expect(listen().heard).toEqual(['kept']);
});
