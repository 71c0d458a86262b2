import { Text } from 'app/components/kit/Text';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { createElement } from 'react';
import { ScrollView, View } from 'react-native';
import { type SectionName, sections } from './sections';

export interface Params {
  /** Shows only this section. */
  section?: SectionName;
}

/** Shows every component in all its states, so that you can check a change. Available only in the local build. */
export default function Gallery({ params: { section } }: ScreenProps<Params>) {
  const names = section ? [section] : (Object.keys(sections) as SectionName[]);
  return (
    <Screen headerTitle="组件一览">
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        {names.map((name) => (
          <View key={name}>
            <Text style={styles.title}>{name}</Text>
            {createElement(sections[name]())}
          </View>
        ))}
      </ScrollView>
    </Screen>
  );
}

const styles = createStyles({
  content: { gap: space.xl, paddingBottom: space.xxl },
  title: { ...font.headline, paddingHorizontal: space.md, paddingVertical: space.sm },
});
