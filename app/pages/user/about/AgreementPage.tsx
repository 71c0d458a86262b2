import { AgreementView } from 'app/components/agreement/AgreementView';
import { Header } from 'app/components/Header';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import type { AgreementType } from 'app/records/agreement';
import { View } from 'react-native';

/** One of the mall's agreements as a screen. */
export const AgreementPage = ({ title, type }: { title: string; type: AgreementType }) => (
  <View style={styles.screen}>
    <Header headerTitle={title} />
    <AgreementView type={type} forView outsidePadding={0} />
  </View>
);

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.white },
});
