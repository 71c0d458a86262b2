import { numberAsText, pickFields, type Transform } from './transforms';

/** Changes the values inside a JSON string. The CMS stores campaign pages as such strings. */
const changeJson =
  (change: (name: string, value: unknown) => unknown): Transform =>
  (text) =>
    typeof text === 'string' && text ? JSON.stringify(JSON.parse(text, change)) : text;

/** Style values as operators may enter them: an empty one, one without a unit, and some that Android rejects. */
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
  data: changeJson((name, value) => {
    if (name === '__styles') return { ...settings, ...(value as object) };
    if (name === 'images' && Array.isArray(value)) return value.map((image) => ({ ...image, name: 618 }));
    const isStyle = name === 'items' && Array.isArray(value) && value[0]?.key && 'value' in value[0];
    return isStyle ? [...value, ...styleItems] : value;
  }),
});
const poster = pickFields({ setting: changeJson((_, value) => numberAsText(value)) });

/** Endpoints for campaign pages and posters. */
export const cmsPages: Record<string, Transform> = {
  'GET /wechat/api/design/path': page,
  'GET /wechat/api/design/find/:id': page,
  'GET /wechat/api/poster/publish': poster,
  'GET /wechat/api/poster/get/:id': poster,
};
