import { digits, row, type Say } from './say';

/** JSON text that designers have typed at: what is read of it may come in other forms. */
const typed =
  (say: (name: string, value: unknown) => unknown): Say =>
  (text) =>
    typeof text === 'string' && text ? JSON.stringify(JSON.parse(text, say)) : text;

/** They emptied one setting, and typed another without a unit. */
const settings = { borderWidth: '', opacity: '1' };
const styleItems = Object.entries(settings).map(([key, value]) => ({ key, value }));

const page = row('id name ext posterId', {
  data: typed((name, value) => {
    if (name === '__styles') return { ...settings, ...(value as object) };
    const isStyle = name === 'items' && Array.isArray(value) && value[0]?.key && 'value' in value[0];
    return isStyle ? [...value, ...styleItems] : value;
  }),
});
const poster = row({ setting: typed((_, value) => digits(value)) });

/** What the mall's operators lay out. */
export const designs: Record<string, Say> = {
  'GET /wechat/api/design/path': page,
  'GET /wechat/api/design/find/:id': page,
  'GET /wechat/api/poster/publish': poster,
  'GET /wechat/api/poster/get/:id': poster,
};
