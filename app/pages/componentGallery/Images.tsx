import { Image } from 'app/components/kit/Image';
import { RejustImg } from 'app/components/kit/RejustImg';
import { createStyles } from 'app/components/style/createStyles';
import { colors } from 'app/components/style/theme';
import { settings } from 'app/core/settings';
import { Sample } from './Sample';

const image = { uri: settings.defaultShareImage };
const brokenImage = { uri: `//${settings.imageHost}/no/such/image.jpg` };
const modes = ['contain', 'cover', 'stretch'] as const;

export default function Images() {
  return (
    <>
      <Sample name="Image resizeMode: contain, cover, stretch" row>
        {modes.map((resizeMode) => (
          <Image key={resizeMode} source={image} resizeMode={resizeMode} style={styles.wide} />
        ))}
      </Sample>
      <Sample name="no URL, failed, failed with isNoDefault" row>
        <Image source={{ uri: '' }} style={styles.square} />
        <Image source={brokenImage} style={styles.square} />
        <Image source={brokenImage} style={styles.square} isNoDefault />
      </Sample>
      <Sample name="Image.AutoHeight">
        <Image.AutoHeight source={image} width={160} style={styles.auto} />
      </Sample>
      <Sample name="RejustImg">
        <RejustImg image={settings.defaultShareImage} xrate={0.3} />
      </Sample>
      <Sample name="with the width of its container">
        <Image source={image} resizeMode="cover" style={styles.banner} />
      </Sample>
    </>
  );
}

const styles = createStyles({
  wide: { width: 100, height: 60, backgroundColor: colors.background },
  square: { width: 100, height: 100, borderWidth: 1, borderColor: colors.line },
  auto: { width: 160 },
  banner: { width: '100%', height: 120 },
});
