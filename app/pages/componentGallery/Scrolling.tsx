import { LinearGradient } from 'app/components/kit/LinearGradient';
import { ListItem } from 'app/components/kit/ListItem';
import { RefreshControl } from 'app/components/kit/RefreshControl';
import { ScrollView } from 'app/components/kit/ScrollView';
import { Switch } from 'app/components/kit/Switch';
import { Text } from 'app/components/kit/Text';
import { ListCard } from 'app/components/list/ListCard';
import { createStyles } from 'app/components/style/createStyles';
import { colors, space } from 'app/components/style/theme';
import { ReplaceTag } from 'app/components/webPage/ReplaceTag';
import { settings } from 'app/core/settings';
import { wait } from 'app/core/wait';
import { View } from 'react-native';
import { HomeSecondFloor } from '../home/Home/HomeSecondFloor';
import { Sample } from './Sample';

const simulateRequest = () => wait(1000);
const LONG = '青岛市市南区香港中路一百零八号曜岑大厦二十三层东侧';

const subTitle = `<p>限时直降<b>300元</b>，<a href="/Item?itemId=1">查看同款滤网</a></p>
以旧换新再减&nbsp;200元<br/>赠品数量有限，赠完即止`;

export default function Scrolling() {
  return (
    <>
      <Sample name="ScrollView with a RefreshControl; ListItem" style={styles.list}>
        <ScrollView refreshControl={<RefreshControl onRefresh={simulateRequest} />}>
          <ListItem arrow onClick={simulateRequest}>
            发票信息
          </ListItem>
          <ListItem arrow extra="电子普通发票" onClick={simulateRequest}>
            开具发票
          </ListItem>
          <ListItem arrow extra={LONG} onClick={simulateRequest}>
            收货地址
          </ListItem>
          <ListItem arrow extra={LONG} onClick={simulateRequest}>
            {LONG}
          </ListItem>
          <ListItem extra="¥4,999.00" disableBottomBorder>
            商品总额
          </ListItem>
        </ScrollView>
      </Sample>
      <Sample name="ListItem with a label, with a switch">
        <ListItem label="送至" arrow onClick={simulateRequest}>
          {LONG}
        </ListItem>
        <ListItem label="已选" arrow onClick={simulateRequest}>
          云母白,558升 1件
        </ListItem>
        <ListItem extra={<Switch checked accessibilityLabel="推送" />} disableBottomBorder>
          接收推送
        </ListItem>
      </Sample>
      <Sample name="HomeSecondFloor" style={styles.list}>
        <HomeSecondFloor>
          <View style={styles.house}>
            <Text>下拉看看二楼</Text>
          </View>
        </HomeSecondFloor>
      </Sample>
      <Sample name="ListCard">
        <ListCard
          source={{ uri: settings.defaultShareImage }}
          title="订单号 20260101"
          onPress={simulateRequest}
        >
          <Text numberOfLines={2}>{LONG}</Text>
        </ListCard>
      </Sample>
      <Sample name="ReplaceTag" style={styles.padded}>
        <ReplaceTag subTitle={subTitle} commentTip="热卖 " advertiseJump={simulateRequest} />
      </Sample>
      <Sample name="LinearGradient: 90deg, 180deg">
        <LinearGradient colors={[colors.accent, colors.white]} style={styles.gradient} />
        <LinearGradient colors={[colors.accent, colors.white]} angle="180deg" style={styles.gradient} />
      </Sample>
    </>
  );
}

const styles = createStyles({
  house: { height: 600, alignItems: 'center', paddingTop: space.xl },
  list: { height: 220 },
  padded: { padding: space.md },
  gradient: { height: 60 },
});
