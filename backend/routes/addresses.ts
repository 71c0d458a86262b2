import type { FastifyInstance } from 'fastify';
import { type Fields, fields, flag, integer, nonEmptyText, optional, text } from '../fields';
import { type Address, addressById, addressesOf, makeDefault } from '../records/addresses';
import { member } from '../session';

const SHAPE = {
  receiveUserName: nonEmptyText,
  mobile: nonEmptyText,
  phone: text,
  province: nonEmptyText,
  provinceId: integer,
  city: nonEmptyText,
  cityId: integer,
  region: text,
  regionId: integer,
  street: text,
  streetId: optional(integer),
  detail: nonEmptyText,
  postcode: text,
  isDefault: flag,
};

const recordOf = (sent: Fields<typeof SHAPE>, updatedAt: number): Omit<Address, 'id' | 'personId'> => ({
  ...sent,
  streetId: sent.streetId ?? '',
  updatedAt,
});

export function addressCalls(app: FastifyInstance) {
  app.get('/api/buyer/receiver-infos', (request) => {
    fields(request.query, { filterShopId: optional(integer) });
    return addressesOf(app.state.addresses, member(request).id).map(({ personId, ...address }) => address);
  });

  app.post('/api/buyer/receiver-infos', (request) => {
    const { addresses } = app.state;
    const person = member(request);
    const id = Math.max(500, ...addresses.map((address) => address.id)) + 1;
    const address: Address = {
      id,
      personId: person.id,
      ...recordOf(fields(request.body, SHAPE), app.state.now()),
    };
    addresses.push(address);
    if (address.isDefault) makeDefault(addresses, address);
    return id;
  });

  app.put<{ Params: { id: string } }>('/api/buyer/receiver-infos/:id', (request) => {
    const { addresses } = app.state;
    const address = addressById(addresses, member(request).id, integer(request.params.id, 'id'));
    Object.assign(address, recordOf(fields(request.body, SHAPE), app.state.now()));
    if (address.isDefault) makeDefault(addresses, address);
    return true;
  });

  app.delete<{ Params: { id: string } }>('/api/buyer/receiver-infos/:id', (request) => {
    const { addresses } = app.state;
    const address = addressById(addresses, member(request).id, integer(request.params.id, 'id'));
    addresses.splice(addresses.indexOf(address), 1);
    return true;
  });

  app.put<{ Params: { id: string } }>('/api/buyer/receiver-infos/:id/set-default', (request) => {
    const { addresses } = app.state;
    makeDefault(addresses, addressById(addresses, member(request).id, integer(request.params.id, 'id')));
    return true;
  });
}
