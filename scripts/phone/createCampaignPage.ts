/**
 * Creates a campaign page as the CMS stores it. It shows its own path, and contains this number of additional bytes.
 */
export const createCampaignPage = (path: string, bytes = 0) => {
  const content = { data: { title: path, url: {} }, note: '-'.repeat(bytes) };
  const data = JSON.stringify([{ key: '1', component: 'text', type: 'component', content }]);
  return { id: 0, path, name: path, data };
};
