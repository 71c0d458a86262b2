import { openTestApp } from 'app/testing/testApp';

test.each<[string, string[], string]>([
  ['contains an existing and a deleted article', ['分佣规则'], '{"ids":"301,302"}'],
  ['contains no articles', [], '{}'],
  ['is not valid JSON', [], '分佣规则'],
])('for a setting that %s, loads the articles %j', async (_, names, setting) => {
  const { store, backend } = await openTestApp();
  backend.state.configuration['ec.activity.rule'] = setting;
  backend.addFault('GET /api/quorvel/article/ids/301,302 [{"id":301,"name":"分佣规则"},null]');
  await store.dispatch({ type: 'search/getCustomArticles', payload: 'ec.activity.rule' });
  expect(store.getState().search.articleList.map(({ name }) => name)).toEqual(names);
});
