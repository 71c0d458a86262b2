import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { companyProfile } from './companyProfile';

export default function AboutUs() {
  return (
    <Screen isWhite headerTitle="曜岑集团简介">
      <ScrollView contentContainerStyle={styles.content}>
        {companyProfile.map((paragraph) => (
          <Text key={paragraph} numberOfLines={15} style={styles.paragraph}>
            {paragraph}
          </Text>
        ))}
      </ScrollView>
    </Screen>
  );
}

const styles = createStyles({
  content: { gap: space.lg, padding: space.md, paddingBottom: 150 },
  paragraph: { fontSize: 16, lineHeight: 28, color: colors.ink },
});
