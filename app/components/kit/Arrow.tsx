import { colors } from 'app/components/style/theme';
import { Iconfont } from './Iconfont';

/** Arrow at the end of a row that opens something. */
export const Arrow = () => <Iconfont type="gengduo-" size={16} color={colors.inkFaint} />;
