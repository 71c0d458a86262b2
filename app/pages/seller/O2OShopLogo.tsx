import { AsyncContent } from 'app/components/AsyncContent';
import { confirmChange } from 'app/components/dialog/confirmChange';
import { Image } from 'app/components/kit/Image';
import { ScrollView } from 'app/components/kit/ScrollView';
import { TouchableOpacity } from 'app/components/kit/TouchableOpacity';
import { EmptyState } from 'app/components/list/EmptyState';
import { Screen } from 'app/components/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { space, theme } from 'app/components/style/theme';
import type { Id } from 'app/core/id';
import { useActionRequest } from 'app/core/loading/useActionRequest';
import type { ScreenProps } from 'app/core/navigation/page';
import { useDispatch } from 'app/core/store/hooks';
import { StyleSheet, View } from 'react-native';
import { RoundTick } from './RoundTick';

export interface Params {
  shopId: Id;
}

/** The signboards that a shop can choose from. */
export default function O2OShopLogo({ navigation, params: { shopId } }: ScreenProps<Params>) {
  const dispatch = useDispatch();
  const request = useActionRequest({ type: 'shop/getO2OShopDefault', shopId });
  const change = (logo: string) => {
    const updateInfo = { id: Number(shopId), logo };
    confirmChange({
      content: '确认修改店铺店招样式?',
      act: () => dispatch({ type: 'shop/updateO2OShop', payload: { updateInfo } }),
      done: '店招修改成功',
      show: (isDone) => (isDone ? navigation.navigate('Me') : request.refetch()),
    });
  };
  return (
    <Screen headerTitle="店铺店招">
      <AsyncContent {...request}>
        {({ logo = '', logoURLs = [] }) => (
          <ScrollView contentContainerStyle={styles.cards}>
            {logoURLs.map((address, position) => (
              <SignCard
                key={address}
                name={`店招${position + 1}`}
                address={address}
                isCurrent={logo.includes(address)}
                onPress={() => change(address)}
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
  address: string;
  isCurrent: boolean;
  onPress: () => unknown;
}

const SignCard = ({ name, address, isCurrent, onPress }: SignCardProps) => (
  <TouchableOpacity
    style={styles.card}
    onPress={onPress}
    accessibilityLabel={name}
    accessibilityState={{ selected: isCurrent }}
  >
    <Image source={{ uri: address }} resizeMode="stretch" style={StyleSheet.absoluteFill} />
    {isCurrent && (
      <View style={styles.veil}>
        <RoundTick style={styles.tick} />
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
