import { Text } from 'app/components/kit/Text';
import { AsyncContent } from 'app/components/loading/AsyncContent';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { space } from 'app/components/style/theme';
import { useRefetchOn } from 'app/core/loading/useRefetchOn';
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { CardPanel } from '../me/CardPanel';
import { UserPage } from '../me/header/UserPage';
import { useMemberRequest } from '../me/header/useMemberRequest';
import { MyPrerogativePanel } from './MyPrerogativePanel';

/** The member's progress, and the benefits of the next level. */
export default function MemberCenter() {
  const request = useMemberRequest();
  useRefetchOn('stale', request.refetch);
  return (
    <UserPage showGoBack showPointsMallOnly>
      <AsyncContent {...request} empty={<Prerogatives member={{}} />}>
        {(member) => <Prerogatives member={member} />}
      </AsyncContent>
    </UserPage>
  );
}

const Prerogatives = (props: ComponentProps<typeof MyPrerogativePanel>) => (
  <>
    <MyPrerogativePanel {...props} />
    <DescriptionEquityPanel />
  </>
);

const NOTES = [
  '1、“会员日特权”、“亲友优惠码”、“积分抵现”、“新品试用优先参与”属于非常规类权益，具体活动时间及规则依照曜岑官方发布为准，敬请关注。',
  '2、为提升服务品质，曜岑将不定期针对会员权益进行升级。期间，或有部分会员权益无法享受。如有疑问，可详询官方客服，给您带来不便，敬请谅解！',
];

const DescriptionEquityPanel = () => (
  <CardPanel title="权益说明">
    <View style={styles.notes}>
      {NOTES.map((note) => (
        <Text key={note} numberOfLines={5} style={font.note}>
          {note}
        </Text>
      ))}
    </View>
  </CardPanel>
);

const styles = createStyles({
  notes: { gap: space.sm, paddingHorizontal: space.md, paddingBottom: space.md },
});
