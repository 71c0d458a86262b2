import type { AttributeGroup } from 'app/domain/item';

const attributeNames: Record<string, string> = { birthday: '上市时间', origin: '产地', weight: '重量' };

/**
 * Prepares an item's specifications for display: adds those of the groups "SPU" and "USER_DEFINED" to the default
 * group, and replaces English names with Chinese ones.
 */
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
