import { confirmChange } from 'app/components/dialog/confirmChange';
import { Image } from 'app/components/kit/Image';
import { ScrollView } from 'app/components/kit/ScrollView';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { EmptyState } from 'app/components/list/EmptyState';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { space, theme } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { ScreenProps } from 'app/core/navigation/definePage';
import { useDispatch } from 'app/core/store/hooks';
import { StyleSheet, View } from 'react-native';
import { CheckBadge } from './CheckBadge';

export interface Params {
  shopId: Id;
}

/** Lets the owner choose a banner for the shop. */
export default function O2OShopLogo({ navigation, params: { shopId } }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const request = useActionRequest({ type: 'shop/getO2OShopDefault', shopId });
  const change = (logo: string) => {
    const updateInfo = { id: Number(shopId), logo };
    confirmChange({
      content: '确认修改店铺店招样式?',
      submit: () => dispatch({ type: 'shop/updateO2OShop', payload: { updateInfo } }),
      successMessage: '店招修改成功',
      reload: (isDone) => (isDone ? navigation.navigate('Me') : request.refetch()),
    });
  };
  return (
    <Screen headerTitle="店铺店招">
      <AsyncContent {...request}>
        {({ logo = '', logoURLs = [] }) => (
          <ScrollView contentContainerStyle={styles.cards}>
            {logoURLs.map((url, position) => (
              <SignCard
                key={url}
                name={`店招${position + 1}`}
                url={url}
                isCurrent={logo.includes(url)}
                onPress={() => change(url)}
              />
            ))}
            {logoURLs.length === 0 && <EmptyState text="暂无数据" />}
          </ScrollView>
        )}
      </AsyncContent>
    </Screen>
  );
}

interface SignCardProps {
  name: string;
  url: string;
  isCurrent: boolean;
  onPress: () => unknown;
}

const SignCard = ({ name, url, isCurrent, onPress }: SignCardProps) => (
  <TouchableOpacity
    style={styles.card}
    onPress={onPress}
    accessibilityLabel={name}
    accessibilityRole="radio"
    aria-checked={isCurrent}
  >
    <Image source={{ uri: url }} resizeMode="stretch" style={StyleSheet.absoluteFill} />
    {isCurrent && (
      <View style={styles.veil}>
        <CheckBadge style={styles.tick} />
      </View>
    )}
  </TouchableOpacity>
);

const styles = createStyles({
  cards: { gap: space.md, padding: space.md },
  card: { height: 142, borderRadius: theme.radius_sm, overflow: 'hidden' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.3)' },
  tick: { position: 'absolute', right: space.sm, bottom: space.sm },
});
