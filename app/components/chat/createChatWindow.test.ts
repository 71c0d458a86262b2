import { createChatWindow } from './createChatWindow';

test.each([
  ['an item', { item: { item: { id: 7, name: '冰箱' } } }, '商品:冰箱'],
  ['an item that is still loading', { item: { item: {} } }, undefined],
])('a chat about %s (%j) has the title %s', (_, context, title) => {
  const opened = createChatWindow(context);
  expect(opened.source).toEqual(title ? expect.objectContaining({ sourceTitle: title }) : {});
  expect(JSON.stringify(opened)).not.toContain('undefined');
});
