/*
 * Rearranges the attribute groups of an item for display, merging the item's own groups into the
 * default one and giving some keys a Chinese label.
 */
import type { AttributeGroup } from 'app/records/item';

const readableKeys: Record<string, string> = { birthday: '上市时间', origin: '产地', weight: '重量' };

/** The item's own attributes all stand in the default group. */
export function regrouped(given: AttributeGroup[] = []): AttributeGroup[] {
  const groups = given.filter(({ otherAttributes }) => otherAttributes);
  const isOwn = ({ group }: AttributeGroup) => group === 'SPU' || group === 'USER_DEFINED';
  const own = groups.filter(isOwn).flatMap(({ otherAttributes }) => otherAttributes);
  // With SPU holding a and DEFAULT holding b, the result is one DEFAULT group with b, then a.
  // Groups and attributes are copied, so the input stays unchanged.
  return groups
    .filter((group) => !isOwn(group))
    .map((group) => ({
      ...group,
      otherAttributes: [...group.otherAttributes, ...(group.group === 'DEFAULT' ? own : [])].map(
        (attribute) => ({
          ...attribute,
          attrKey: readableKeys[attribute.attrKey] ?? attribute.attrKey,
        }),
      ),
    }));
}
