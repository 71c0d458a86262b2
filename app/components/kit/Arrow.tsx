import { colors } from 'app/components/style/theme';
import { Iconfont } from './Iconfont';

/** At the end of what leads somewhere. */
export const Arrow = () => <Iconfont type="gengduo-" size={16} color={colors.inkFaint} />;
