import { fireEvent, screen } from '@testing-library/react-native';
import { openTestApp } from 'app/testing/testApp';

test('the article search is debounced and can be retried after an error', async () => {
  const { open, press, backend } = await openTestApp();
  await open('ArticleList', { id: 4 });
  await press('有问题？搜一下哦');
  backend.addFault('GET /api/quorvel/article/search 500');
  for (const typed of ['如', '如何', '如何申请'])
    fireEvent.changeText(screen.getByPlaceholderText('有其他问题？搜一下哦'), typed);
  await screen.findByText('重新加载');
  backend.state.faults.length = 0;
  await press('重新加载');
  await press('如何申请');
  await screen.findByText('资讯详情');
  const searches = backend.requestsTo('GET /api/quorvel/article/search').map(({ query }) => query);
  expect(searches.slice(-2)).toEqual([{ content: '如何申请' }, { content: '如何申请' }]);
  expect(searches).not.toContainEqual({ content: '如何' });
});
