/** A page as the operators store it: one text that says its path, and so many bytes more. */
export const createCampaignPage = (path: string, bytes = 0) => {
  const content = { data: { title: path, url: {} }, note: '-'.repeat(bytes) };
  const data = JSON.stringify([{ key: '1', component: 'text', type: 'component', content }]);
  return { id: 0, path, name: path, data };
};
