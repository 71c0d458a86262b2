import type { FastifyInstance } from 'fastify';
import { fields, integer, oneOf, optional } from '../fields';
import { childrenOf, pathOf, type Region, regionsOfLevel } from '../records/regions';

const listed = ({ id, name, level }: Region) => ({ id, name, level });

export function regionCalls(app: FastifyInstance) {
  app.get<{ Params: { id: string } }>('/api/address/:id/children', (request) => {
    fields(request.query, { filterShopId: optional(integer) });
    return childrenOf(integer(request.params.id, 'id')).map(listed);
  });

  app.get('/api/quorvel/address/crm/list', (request) => {
    const { parentId } = fields(request.query, { parentId: integer, filterShopId: optional(integer) });
    return childrenOf(parentId === 1 ? 0 : parentId).map(listed);
  });

  app.get('/api/quorvel/address/cis/getAddressByLevel', (request) => {
    const { level } = fields(request.query, { level: oneOf(1, 2, 3) });
    return regionsOfLevel(level).map(({ id, name, pinyin }) => ({ id, name, pinyin }));
  });

  /** The three levels of a region; where a city has no districts, the city stands for its district too. */
  app.get<{ Params: { id: string } }>('/api/quorvel/address/checked/region/:id', (request) => {
    const [province, city = province, region = city] = pathOf(integer(request.params.id, 'id'));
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
