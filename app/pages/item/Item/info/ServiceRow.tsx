import { Iconfont } from 'app/components/kit/Iconfont';
import { ListItem } from 'app/components/kit/ListItem';
import { Text } from 'app/components/kit/Text';
import { Popup } from 'app/components/sheet/Popup';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import { View } from 'react-native';
import { useItem } from '../ItemContext';
import { ServerDesc } from './ServerDesc';

/** The service guarantees of the item. Pressing them opens the explanations. */
export function ServiceRow() {
  const groups = useItem((entry) => entry.item.serviceAttributes) ?? [];
  if (!groups[0]?.otherAttributes?.some(({ attrVal }) => attrVal === '是')) return null;
  return (
    <ListItem
      label="服务"
      arrow
      disableBottomBorder
      onClick={() => Popup.show(<ServerDesc groupedOtherAttributes={groups} />)}
    >
      {groups.map(({ group, groupName, otherAttributes }) => (
        <View key={group} style={styles.group} role="group" accessibilityLabel={groupName || '服务'}>
          {otherAttributes
            .filter(({ attrVal }) => attrVal !== '否')
            .map(({ attrKey }) => (
              <View key={attrKey} style={styles.service}>
                <Iconfont type="shouhoufuwuxiaoicon-" size={14} color={colors.accent} />
                <Text style={font.note}>{attrKey}</Text>
              </View>
            ))}
        </View>
      ))}
    </ListItem>
  );
}

const styles = createStyles({
  group: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.md, rowGap: space.xs },
  service: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
