/*
 * Lets users list, add, change and delete their delivery addresses and choose the default. All
 * people's addresses share one array in the state, which the handlers change in place. Changes to
 * an existing address first find it by its ID and the current user's. Those that save fields pass
 * them through ADDRESS_FIELDS and toAddress.
 */
import type { FastifyInstance } from 'fastify';
import { type Address, findAddress, getAddresses, setDefaultAddress } from '../domain/accounts/addresses';
import { flag, integer, nonEmptyText, optional, type ParsedFields, parseFields, text } from '../parseFields';
import { requireUser } from '../session';

const ADDRESS_FIELDS = {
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

/**
 * A missing streetId is stored as empty text. The ID and owner are left out of the type because
 * they never come from the sent fields.
 */
const toAddress = (
  sent: ParsedFields<typeof ADDRESS_FIELDS>,
  updatedAt: number,
): Omit<Address, 'id' | 'personId'> => ({
  ...sent,
  streetId: sent.streetId ?? '',
  updatedAt,
});

export function addressRoutes(app: FastifyInstance) {
  app.get('/api/buyer/receiver-infos', (request) => {
    // The shop filter is parsed but doesn't narrow the list.
    parseFields(request.query, { filterShopId: optional(integer) });
    return getAddresses(app.state.addresses, requireUser(request).id).map(
      ({ personId, ...address }) => address,
    );
  });

  app.post('/api/buyer/receiver-infos', (request) => {
    const { addresses } = app.state;
    const person = requireUser(request);
    // IDs are counted over everybody's addresses. The first is 501, and after a highest of 512
    // comes 513.
    const id = Math.max(500, ...addresses.map((address) => address.id)) + 1;
    const address: Address = {
      id,
      personId: person.id,
      ...toAddress(parseFields(request.body, ADDRESS_FIELDS), app.state.now()),
    };
    addresses.push(address);
    // The address must be in the list before it is made the default there.
    if (address.isDefault) setDefaultAddress(addresses, address);
    return id;
  });

  app.put<{ Params: { id: string } }>('/api/buyer/receiver-infos/:id', (request) => {
    const { addresses } = app.state;
    const address = findAddress(addresses, requireUser(request).id, integer(request.params.id, 'id'));
    // The body is parsed before anything is assigned, so a failure there leaves the stored address
    // as it was. Assigning keeps the same object, with its ID and owner.
    Object.assign(address, toAddress(parseFields(request.body, ADDRESS_FIELDS), app.state.now()));
    if (address.isDefault) setDefaultAddress(addresses, address);
    return true;
  });

  app.delete<{ Params: { id: string } }>('/api/buyer/receiver-infos/:id', (request) => {
    const { addresses } = app.state;
    const address = findAddress(addresses, requireUser(request).id, integer(request.params.id, 'id'));
    // This needs the stored object itself from findAddress: for a copy indexOf would give -1, and
    // splice would remove the last address.
    addresses.splice(addresses.indexOf(address), 1);
    return true;
  });

  app.put<{ Params: { id: string } }>('/api/buyer/receiver-infos/:id/set-default', (request) => {
    const { addresses } = app.state;
    setDefaultAddress(
      addresses,
      findAddress(addresses, requireUser(request).id, integer(request.params.id, 'id')),
    );
    return true;
  });
}
