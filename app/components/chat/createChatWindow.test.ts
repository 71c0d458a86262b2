import { createChatWindow } from './createChatWindow';

test("a chat about an item has the item's name as its title", () => {
  const { source } = createChatWindow({ item: { item: { id: 7, name: '冰箱' } } });
  expect(source.sourceTitle).toBe('商品:冰箱');
});

test('a chat about an item that is still loading has no title', () => {
  const chatWindow = createChatWindow({ item: { item: {} } });
  expect(chatWindow.source).toEqual({});
  expect(JSON.stringify(chatWindow)).not.toContain('undefined');
});
