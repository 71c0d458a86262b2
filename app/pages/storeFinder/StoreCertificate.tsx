import { Image } from 'app/components/kit/Image';
import { Text } from 'app/components/kit/Text';
import { FixedTextScale } from 'app/components/kit/textScale';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import type { SpecialityStore } from 'app/domain/store';
import { formatAuthorizedPeriod } from 'app/domain/store/storeTexts';
import { images } from 'app/images/index';
import { View } from 'react-native';

const ISSUER = '曜岑营销管理有限公司';

interface StoreCertificateProps {
  store: SpecialityStore;
  /** The products that the store may sell. */
  goods: string;
}

/** Certifies that the store is authorized to sell the brand's products, and until when. */
export const StoreCertificate = ({ store, goods }: StoreCertificateProps) => (
  <FixedTextScale>
    <View style={styles.paper}>
      <Image
        source={images['shop/store-authorization']}
        isNoDefault
        resizeMode="stretch"
        style={styles.ground}
      />
      <View style={styles.words}>
        <Text style={font.title}>{store.shopName}</Text>
        <Text numberOfLines={4} style={font.small}>
          <Text style={styles.issuer}>{ISSUER}</Text>
          {`授权销售${goods}等产品，承诺所销售商品均为正品，保证品质。`}
        </Text>
        <Text style={font.note}>{`授权单位 ${ISSUER}`}</Text>
        <Text style={font.note}>{`授权时间 ${formatAuthorizedPeriod(store)}`}</Text>
      </View>
    </View>
  </FixedTextScale>
);

const styles = createStyles({
  paper: { height: 264 },
  ground: { position: 'absolute', width: '100%', height: '100%' },
  words: { position: 'absolute', top: 88, left: space.xxl, right: space.xxl, gap: space.sm },
  issuer: { textDecorationLine: 'underline' },
});
