import type { AttributeGroup } from 'app/domain/item';

const attributeNames: Record<string, string> = { birthday: '上市时间', origin: '产地', weight: '重量' };

/** Merges the item's own attributes into the default group, and translates their names. */
export function groupAttributes(allGroups: AttributeGroup[] = []): AttributeGroup[] {
  const groups = allGroups.filter(({ otherAttributes }) => otherAttributes);
  const isOwn = ({ group }: AttributeGroup) => group === 'SPU' || group === 'USER_DEFINED';
  const own = groups.filter(isOwn).flatMap(({ otherAttributes }) => otherAttributes);
  return groups
    .filter((group) => !isOwn(group))
    .map((group) => ({
      ...group,
      otherAttributes: [...group.otherAttributes, ...(group.group === 'DEFAULT' ? own : [])].map(
        (attribute) => ({
          ...attribute,
          attrKey: attributeNames[attribute.attrKey] ?? attribute.attrKey,
        }),
      ),
    }));
}
