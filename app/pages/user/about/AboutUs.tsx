import { Header } from 'app/components/Header';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { ScrollView, View } from 'react-native';
import { companyProfile } from './companyProfile';

export default function AboutUs() {
  return (
    <View style={styles.screen}>
      <Header headerTitle="曜岑集团简介" />
      <ScrollView contentContainerStyle={styles.content}>
        {companyProfile.map((paragraph) => (
          <Text key={paragraph} numberOfLines={15} style={styles.paragraph}>
            {paragraph}
          </Text>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.white },
  content: { gap: space.lg, padding: space.md, paddingBottom: 150 },
  paragraph: { fontSize: 16, lineHeight: 28, color: colors.ink },
});
