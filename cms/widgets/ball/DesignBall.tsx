import { showLoginPopup } from 'app/components/account/showLoginPopup';
import { openChat } from 'app/components/chat/openChat';
import { createStyles } from 'app/components/style/createStyles';
import { useNavigation } from 'app/core/navigation/NavigationContext';
import { useGetIsFocused } from 'app/core/navigation/useGetIsFocused';
import { reportFailure } from 'app/core/store/failures';
import { useAppState } from 'app/core/store/hooks';
import { CmsImage } from 'cms/CmsImage';
import type { DesignLink, DesignWidgetRecord, WidgetProps } from 'cms/records';
import { useWidgetHost } from 'cms/WidgetHostContext';
import { Animated } from 'react-native';
import { BALL_SIZE } from './ballPosition';
import { useBallDrag } from './useBallDrag';

interface BallRecord
  extends DesignWidgetRecord<{
    image?: string;
    /** These replace `image` while the ball is at the left or right edge of the page. */
    leftImage?: string;
    rightImage?: string;
    url?: DesignLink;
  }> {
  visiblePercent?: number;
}

const isChat = ({ userDefined, page }: DesignLink) => userDefined && page === 'kefu';

/**
 * A floating button that opens a link or the customer service chat. Users can drag it, and hide most of it behind an
 * edge.
 */
export default function DesignBall({ designContext }: WidgetProps<BallRecord>) {
  const { visiblePercent = 70, content } = designContext;
  const { image, leftImage, rightImage, url } = content?.data ?? {};
  const { gotoPage } = useWidgetHost();
  const navigation = useNavigation();
  const getIsFocused = useGetIsFocused();
  const isLogin = useAppState(({ user }) => user.isLogin);
  const open = () => {
    if (!url) return undefined;
    if (!isChat(url)) return gotoPage(url);
    return isLogin
      ? openChat({}, navigation, getIsFocused).catch(reportFailure)
      : showLoginPopup({ navigation });
  };
  const { panHandlers, style, side } = useBallDrag(visiblePercent, open);
  const images = { ball: image, left: leftImage, right: rightImage };
  return (
    <Animated.View {...panHandlers} style={[styles.ball, style]}>
      {Object.entries(images).map(([name, src]) => (
        <CmsImage key={name} src={src} style={[styles.image, name !== (side ?? 'ball') && styles.hidden]} />
      ))}
    </Animated.View>
  );
}

const styles = createStyles({
  ball: { position: 'absolute', left: 0, bottom: 0, width: BALL_SIZE, height: BALL_SIZE },
  image: { position: 'absolute', width: BALL_SIZE, height: BALL_SIZE, borderRadius: BALL_SIZE / 2 },
  hidden: { opacity: 0 },
});
