import { createChatWindow } from './createChatWindow';

test.each([
  ['an item', { item: { item: { id: 7, name: '冰箱' } } }, '商品:冰箱'],
  ['an item that still loads', { item: { item: {} } }, undefined],
])('the staff read what is known of %s', (_, context, title) => {
  const opened = createChatWindow(context);
  expect(opened.source).toEqual(title ? expect.objectContaining({ sourceTitle: title }) : {});
  expect(JSON.stringify(opened)).not.toContain('undefined');
});
