/*
 * Lists marketing material for sellers, counts it by type and remembers who has read what. `find`
 * merges the stored materials with articles from the shared menus into one shape, so the list and
 * the counts work on the same matches. Opening a material adds to `materialReads`, from which
 * later calls of `find` derive the `read` mark.
 */
import { type MaterialChannel, type MaterialItem, MaterialType } from 'app/domain/material';
import type { FastifyInstance } from 'fastify';
import type { StoredArticle } from '../domain/content/articles';
import { PAGE_FIELDS, paginate } from '../pagination';
import { integer, oneOf, optional, parseFields, text } from '../parseFields';
import { requireUser } from '../session';

const CHANNEL = { channel: oneOf<MaterialChannel>('0', '1') };
const QUERY = { ...PAGE_FIELDS, ...CHANNEL, type: optional(oneOf(1, 2, 3, 10)), title: optional(text) };

/** Menus whose articles sellers can share too. */
const SHARED_MENUS = [7, 8];

/**
 * Gives an article the field names of a material, so that both can be searched, filtered and paged
 * together.
 */
const toMaterial = ({
  id,
  name,
  articleDesc,
  mainImage,
  updatedAt,
  readTime,
  quorvelMenu,
}: StoredArticle) => ({
  id,
  type: MaterialType.article,
  title: name,
  subtitle: articleDesc,
  mainImage,
  updatedAt,
  readNum: readTime,
  atype: quorvelMenu?.name,
});

/** Marketing material that sellers share with their customers. */
export function materialRoutes(app: FastifyInstance) {
  // `title` defaults to an empty string, which every title includes, so a search without words
  // returns everything in the channel.
  function find(personId: number, channel: MaterialChannel, title = ''): MaterialItem[] {
    const { materials, articles, materialReads, articleReads } = app.state;
    const isRead = (id: number) =>
      materialReads.some((one) => one.personId === personId && one.materialId === id) ||
      articleReads.some((one) => one.personId === personId && one.articleId === id);
    // The list rows go out without `advertise` and `video`; the route for a single material does
    // send them. `channels` serves only for filtering and is removed in both.
    const own = materials
      .filter(({ channels }) => channels.includes(channel))
      .map(({ channels: _channels, advertise: _text, video: _video, ...material }) => material);
    // Articles have no channel here, so the same ones appear in both channels.
    const shared = articles.filter(({ menuId }) => SHARED_MENUS.includes(menuId)).map(toMaterial);
    return [...own, ...shared]
      .filter((material) => material.title.includes(title.trim()))
      .map((material) => ({ ...material, read: isRead(material.id) ? 1 : 0 }));
  }

  app.get('/api/quorvel/material/pagingByfront', (request) => {
    const { type, channel, title, ...page } = parseFields(request.query, QUERY);
    const found = find(requireUser(request).id, channel, title);
    // The type filter comes before the paging, so pages and totals refer to the chosen type only.
    return paginate(type ? found.filter((material) => material.type === type) : found, page);
  });

  /** Counts the matches of every type, for the tabs of the screen. It ignores the `type` in the query. */
  app.get('/api/quorvel/material/selectCountByType', (request) => {
    const { channel, title } = parseFields(request.query, QUERY);
    const found = find(requireUser(request).id, channel, title);
    // A type without matches still gets an entry, with `num` 0.
    return Object.values(MaterialType).map((type) => ({
      type,
      num: found.filter((material) => material.type === type).length,
    }));
  });

  app.get('/api/quorvel/material/selectNoticeByNow', (request) => {
    parseFields(request.query, CHANNEL);
    // The notice is about the first stored material. The list must not be empty, or the
    // destructuring throws.
    const [{ id, title }] = app.state.materials;
    return { id, noticeContent: `${title}已上新，快去转发吧` };
  });

  app.get('/api/quorvel/material/findById/:id', (request) => {
    const person = requireUser(request);
    const { id } = parseFields(request.params, { id: integer });
    const material = app.state.materials.find((one) => one.id === id);
    if (!material) return undefined;
    // Each opening adds an entry, also for a material that was read before. `isRead` only asks
    // whether one exists, so duplicates don't change the result.
    app.state.materialReads.push({ personId: person.id, materialId: id });
    const { channels: _channels, ...detail } = material;
    // The read was recorded just above, so the mark is 1 without looking it up.
    return { ...detail, read: 1 };
  });

  app.get('/api/quorvel/material/updateNum', (request) => {
    // The parameters are validated, but no counter changes in the state.
    parseFields(request.query, { id: integer, numFlag: oneOf(1, 2) });
    return true;
  });
}
