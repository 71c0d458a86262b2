import { Iconfont } from 'app/components/kit/Iconfont';
import { OptionalTouchable } from 'app/components/kit/OptionalTouchable';
import { Text } from 'app/components/kit/Text';
import { createStyles } from 'app/components/style/createStyles';
import { font } from 'app/components/style/font';
import { getBorderStyle } from 'app/components/style/getBorderStyle';
import { colors, space } from 'app/components/style/theme';
import type { ArticleMenu } from 'app/domain/article';
import { useState } from 'react';
import { View } from 'react-native';
import { ArticleRow } from '../ArticleRow';

/** A menu that expands to show its articles. */
export function ArticleMenuSection({ menu, articles = [] }: ArticleMenu) {
  const [isOpen, setOpen] = useState(false);
  const isEmpty = articles.length === 0;
  return (
    <View>
      <OptionalTouchable style={styles.row} onPress={isEmpty ? undefined : () => setOpen(!isOpen)}>
        <Text style={[styles.name, isOpen && styles.open]}>{menu.name}</Text>
        {!isEmpty && <Iconfont type={isOpen ? 'shang' : 'xia'} size={14} color={colors.inkFaint} />}
      </OptionalTouchable>
      {isOpen && articles.map((article) => <ArticleRow key={article.id} article={article} />)}
    </View>
  );
}

const styles = createStyles({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    paddingHorizontal: space.md,
    backgroundColor: colors.white,
    ...getBorderStyle(),
  },
  name: { ...font.heading, flex: 1 },
  open: { color: colors.accent, textDecorationLine: 'underline' },
});
