import type { Id } from 'app/core/id';
import type { Region } from 'app/domain/address';
import { getCityList } from 'app/services/address';

const DISTRICT = 3;

/** Devices may leave out the last character of a place name: 青岛 for 青岛市. */
const matchesName = (region: Region, name: string) => region.name.startsWith(name);

function findByName(regions: Region[], names: string[]): Region | undefined {
  for (const name of names) {
    const region = regions.find((one) => one.name === name) ?? regions.find((one) => matchesName(one, name));
    if (region) return region;
  }
  return undefined;
}

/**
 * Finds the server's region for the names of a province, a city and a district. If the city has no districts, returns
 * the region of the city.
 */
export async function findRegion(names: string[]): Promise<{ adcode: string; city: string }> {
  const path: Region[] = [];
  let parentId: Id = 0;
  while (path.length < DISTRICT) {
    const children = await getCityList(parentId);
    if (!children) throw new Error('The server returned no regions');
    if (path.length === DISTRICT - 1 && children[0]?.level !== DISTRICT) break;
    const region = findByName(children, names);
    if (!region) throw new Error(`The server has no region called ${names.join(' ')}`);
    path.push(region);
    parentId = region.id;
  }
  return { adcode: String(parentId), city: path[1].name };
}
