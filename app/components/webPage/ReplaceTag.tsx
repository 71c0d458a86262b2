import { replaceText } from 'app/core/format/text';
import { escape2Html, replaceHTML } from 'app/core/html/htmlText';
import { parseHTML } from 'app/core/html/parseHTML';
import { type LinkedNode, parseLevelAST } from 'app/core/html/walkHTML';
import { useMemo } from 'react';
import { View } from 'react-native';
import { Text } from '../kit/Text';
import { TouchableOpacity } from '../kit/TouchableOpacity';
import { createStyles } from '../style/createStyles';
import { colors, space } from '../style/theme';

interface ReplaceTagProps {
  /** The text, as HTML. */
  subTitle?: string;
  /** Shown in red before the text. */
  commentTip?: string;
  /** Called with the URL of the link that the user has pressed. */
  advertiseJump?: (href: string | undefined) => unknown;
  numberOfLines?: number;
}

/** Shows a short piece of HTML as native text with links and line breaks, without a web view. */
export function ReplaceTag({ subTitle, commentTip, advertiseJump, numberOfLines = 0 }: ReplaceTagProps) {
  const parts = useMemo(() => parseLevelAST(parseHTML(replaceHTML(subTitle)), toTextPart), [subTitle]);
  const tip = commentTip && <Text style={styles.tip}>{commentTip}</Text>;
  return (
    <View style={styles.row}>
      {parts.map(({ key, kind, text, href }, index) => {
        const previous = index === 0 && tip;
        if (kind === 'break') {
          return (
            <View key={key} style={styles.break}>
              {previous}
            </View>
          );
        }
        const run = (
          <Text key={key} numberOfLines={numberOfLines} style={kind === 'link' ? styles.link : styles.text}>
            {previous}
            {text}
          </Text>
        );
        return kind === 'link' ? (
          <TouchableOpacity key={key} hitSlop={space.md} onPress={() => advertiseJump?.(href)}>
            {run}
          </TouchableOpacity>
        ) : (
          run
        );
      })}
    </View>
  );
}

interface TextPart {
  key: string;
  kind: 'text' | 'link' | 'break';
  text?: string;
  href?: string;
}

function toTextPart({ type, content, name, parentNode }: LinkedNode, key: string): TextPart | undefined {
  if (name === 'br') return { key, kind: 'break' };
  if (type !== 'text' || !content) return undefined;
  return parentNode?.name === 'a'
    ? { key, kind: 'link', text: escape2Html(content), href: parentNode.attrs?.href }
    : { key, kind: 'text', text: escape2Html(replaceText(content)) };
}

const run = { fontSize: 12, lineHeight: 16 };

const styles = createStyles({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', marginBottom: space.sm },
  break: { width: '100%' },
  text: { ...run, color: colors.inkSoft },
  link: { ...run, color: colors.red },
  tip: { ...run, color: colors.red },
});
