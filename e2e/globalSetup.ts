import { buildForBrowser } from '../scripts/build';

export default async () => {
  await buildForBrowser('android');
};
