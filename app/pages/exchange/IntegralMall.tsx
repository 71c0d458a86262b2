import { Screen } from 'app/components/screen/Screen';
import { DesignView } from 'cms/DesignView';

/** What points are good for. */
export default function IntegralMall() {
  return (
    <Screen headerTitle="积分商城">
      <DesignView path="/vip-club" useScrollView />
    </Screen>
  );
}
