import { Screen } from 'app/components/screen/Screen';
import { DesignView } from 'cms/DesignView';

/** The campaign page with everything that users can get for points. */
export default function IntegralMall() {
  return (
    <Screen headerTitle="积分商城">
      <DesignView path="/vip-club" useScrollView />
    </Screen>
  );
}
