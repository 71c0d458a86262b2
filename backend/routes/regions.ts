/*
 * Answers address queries with the children of a region, with the regions of one level, or with
 * the path down to one region. The handlers only translate IDs and field names; the regions
 * themselves are read through the functions of domain/regions.
 */
import type { FastifyInstance } from 'fastify';
import { getChildRegions, getRegionPath, getRegionsOfLevel, type Region } from '../domain/regions';
import { integer, oneOf, optional, parseFields } from '../parseFields';

const listed = ({ id, name, level }: Region) => ({ id, name, level });

export function regionRoutes(app: FastifyInstance) {
  app.get<{ Params: { id: string } }>('/api/address/:id/children', (request) => {
    parseFields(request.query, { filterShopId: optional(integer) });
    return getChildRegions(integer(request.params.id, 'id')).map(listed);
  });

  app.get('/api/quorvel/address/crm/list', (request) => {
    const { parentId } = parseFields(request.query, { parentId: integer, filterShopId: optional(integer) });
    // Parent 1 is replaced by 0 for this list, while 5, for example, is passed on as it is.
    return getChildRegions(parentId === 1 ? 0 : parentId).map(listed);
  });

  app.get('/api/quorvel/address/cis/getAddressByLevel', (request) => {
    const { level } = parseFields(request.query, { level: oneOf(1, 2, 3) });
    return getRegionsOfLevel(level).map(({ id, name, pinyin }) => ({ id, name, pinyin }));
  });

  /**
   * The province, city and district of a region. If a city has no districts, the city is returned as its district too.
   */
  app.get<{ Params: { id: string } }>('/api/quorvel/address/checked/region/:id', (request) => {
    // Each default falls back on the level above: a path with only a province fills all three with
    // it. An empty path leaves all of them undefined, and the answer then consists of nulls.
    const [province, city = province, region = city] = getRegionPath(integer(request.params.id, 'id'));
    return {
      provinceId: province?.id ?? null,
      provinceName: province?.name ?? null,
      cityId: city?.id ?? null,
      cityName: city?.name ?? null,
      regionId: region?.id ?? null,
      regionName: region?.name ?? null,
    };
  });
}
