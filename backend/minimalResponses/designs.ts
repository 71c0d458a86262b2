import { numberAsText, pickFields, type Transform } from './transforms';

/** JSON text that designers have typed at: what is read of it may come in other forms. */
const typed =
  (say: (name: string, value: unknown) => unknown): Transform =>
  (text) =>
    typeof text === 'string' && text ? JSON.stringify(JSON.parse(text, say)) : text;

/** They emptied one setting, typed another without a unit, and others as no phone takes them. */
const settings = {
  borderWidth: '',
  opacity: '1',
  borderBottomRightRadius: '50%',
  overflow: 0,
  fontSize: 0,
  pointerEvents: 'all',
};
const styleItems = Object.entries(settings).map(([key, value]) => ({ key, value }));

const page = pickFields('id name ext posterId', {
  data: typed((name, value) => {
    if (name === '__styles') return { ...settings, ...(value as object) };
    if (name === 'images' && Array.isArray(value)) return value.map((image) => ({ ...image, name: 618 }));
    const isStyle = name === 'items' && Array.isArray(value) && value[0]?.key && 'value' in value[0];
    return isStyle ? [...value, ...styleItems] : value;
  }),
});
const poster = pickFields({ setting: typed((_, value) => numberAsText(value)) });

/** What the mall's operators lay out. */
export const cmsPages: Record<string, Transform> = {
  'GET /wechat/api/design/path': page,
  'GET /wechat/api/design/find/:id': page,
  'GET /wechat/api/poster/publish': poster,
  'GET /wechat/api/poster/get/:id': poster,
};
