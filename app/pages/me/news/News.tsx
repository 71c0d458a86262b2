import { Header } from 'app/components/Header';
import { ActivityIndicator } from 'app/components/kit/ActivityIndicator';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/page';
import { useAppState, useLoading } from 'app/core/store/hooks';
import { ScrollView, View } from 'react-native';
import { MessageTypeRow } from './MessageTypeRow';

/** The kinds of messages that the mall has for the person. */
export default function News({ navigation }: ScreenProps) {
  const { primaryNewsTypeList, secondaryNewsTypeList, newsTypeList } = useAppState(({ news }) => news);
  const isLoading = useLoading('news/getNewTypes');
  const groups = [primaryNewsTypeList, secondaryNewsTypeList, newsTypeList];
  return (
    <View style={styles.screen}>
      <Header headerTitle="消息中心" />
      <ScrollView contentContainerStyle={styles.content}>
        {groups.map(
          (group) =>
            group.length > 0 && (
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
            ),
        )}
      </ScrollView>
      <ActivityIndicator animating={isLoading} text="加载中..." />
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.ground },
  content: { gap: space.sm, paddingBottom: space.xxl },
  group: { backgroundColor: colors.white },
});
