import { openImageViewer } from 'app/components/imageViewer/openImageViewer';
import { ListItem } from 'app/components/kit/ListItem';
import { OptionalTouchable } from 'app/components/kit/OptionalTouchable';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Screen } from 'app/components/screen/Screen';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import type { ScreenProps } from 'app/core/navigation/definePage';
import type { SpecialityStore } from 'app/domain/store';
import { View } from 'react-native';
import { StoreAddress } from './StoreAddress';
import { StoreCertificate } from './StoreCertificate';
import { StorePhoto } from './StorePhoto';

export interface Params {
  store: SpecialityStore;
}

const GOODS = '曜岑、青朔、岱澜品牌旗下的电视、冰箱、洗衣机、空调、手机';

/** Details of the store whose banner is shown on the home page. */
export default function StoreDetail({ params: { store } }: ScreenProps<Params>) {
  const { doorPhoto } = store;
  return (
    <Screen headerTitle={store.shopName}>
      <ScrollView>
        <OptionalTouchable
          onPress={doorPhoto ? () => openImageViewer({ imageUrls: [doorPhoto] }) : undefined}
        >
          <StorePhoto store={store} />
        </OptionalTouchable>
        <ListItem label="编码">{store.specialShopCode}</ListItem>
        <ListItem label="电话">{store.customerBossTel}</ListItem>
        <View style={styles.block}>
          <StoreAddress store={store} showsName />
        </View>
        <View style={styles.gap}>
          <StoreCertificate store={store} goods={GOODS} />
        </View>
      </ScrollView>
    </Screen>
  );
}

const styles = createStyles({
  block: { backgroundColor: colors.white },
  gap: { marginTop: space.sm },
});
