import { FullButton } from 'app/components/kit/FullButton';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Text } from 'app/components/kit/Text';
import { Header } from 'app/components/screen/Header';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { colors, space } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { View } from 'react-native';
import { CheckBadge } from '../CheckBadge';
import { EntryTerms } from './EntryTerms';
import { ENTRY_TITLE } from './terms';

export interface Params {
  /**
   * If this is "shop", the button returns to the shop. Otherwise it does nothing, because the app has no application
   * form.
   */
  source?: string;
}

/** The agreement for owners of partner shops, as bundled with the app. */
export default function O2OProtocol({ navigation, params: { source } }: ScreenProps<Params>) {
  const isFromShop = source === 'shop';
  return (
    <View style={styles.screen}>
      {isFromShop && <Header headerTitle={<Text style={font.title}>{ENTRY_TITLE}</Text>} />}
      <ScrollView contentContainerStyle={styles.text}>
        <EntryTerms />
      </ScrollView>
      {isFromShop ? (
        <FullButton
          onPress={navigation.goBack}
          centerComponent={
            <View style={styles.agreed}>
              <CheckBadge />
              <Text style={styles.agreedText}>我已同意并确认</Text>
            </View>
          }
        />
      ) : (
        <FullButton isInset text="同意并继续" />
      )}
    </View>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: colors.white },
  text: { gap: space.sm, padding: space.md },
  agreed: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  agreedText: { ...font.title, color: colors.white },
});
