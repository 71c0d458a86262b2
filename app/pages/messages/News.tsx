import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { useStoreRequest } from 'app/core/loading/useStoreRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { ScrollView, View } from 'react-native';
import { MessageTypeRow } from './MessageTypeRow';
import { useRefreshOnActive } from './useRefreshOnActive';

/** The types of messages that the user has received. */
export default function News({ navigation }: ScreenProps) {
  const { data: news, ...request } = useStoreRequest({ type: 'news/getNewTypes' }, (state) => state.news);
  useRefreshOnActive(request.refetch);
  const { primaryNewsTypeList, secondaryNewsTypeList, newsTypeList } = news;
  const groups = [primaryNewsTypeList, secondaryNewsTypeList, newsTypeList].filter(
    ({ length }) => length > 0,
  );
  return (
    <Screen headerTitle="消息中心">
      <AsyncContent {...request} data={groups}>
        {() => (
          <ScrollView contentContainerStyle={styles.content}>
            {groups.map((group) => (
              <View key={group[0].typeId} style={styles.group}>
                {group.map((type) => (
                  <MessageTypeRow
                    key={type.typeId}
                    type={type}
                    onPress={() => {
                      const { typeName, level, typeId } = type;
                      return navigation.navigate('NewsList', { typeName, level, typeId });
                    }}
                  />
                ))}
              </View>
            ))}
          </ScrollView>
        )}
      </AsyncContent>
    </Screen>
  );
}

const styles = createStyles({
  content: { gap: space.sm, paddingBottom: space.xxl },
  group: { backgroundColor: colors.white },
});
