import { Image } from 'app/components/kit/Image';
import { ScrollView } from 'app/components/kit/ScrollView';
import { DelayedSpinner } from 'app/components/loading/DelayedSpinner';
import { Screen } from 'app/components/screen/Screen';
import { getWindowWidth } from 'app/components/style/windowSize';
import { useAppState, useLoading } from 'app/core/store/hooks';
import { type ImageName, images } from 'app/images';

const IMAGE_WIDTH = 750;

/** Images with their heights, used if the server has none. */
const BUNDLED_IMAGES: readonly [name: ImageName, height: number][] = [
  ['commission/rule01', 749],
  ['commission/rule02', 842],
  ['commission/rule03', 783],
  ['commission/rule04', 615],
  ['commission/rule05', 536],
  ['commission/rule06', 343],
  ['commission/rule07', 582],
  ['commission/rule08', 758],
  ['commission/rule09', 648],
  ['commission/rule10', 507],
  ['commission/rule11', 571],
];

/** Explains commissions with images from the server, or with the bundled ones as a fallback. */
export default function RuleDesc() {
  const ruleImages = useAppState(({ user }) => user.ruleDescImgs);
  const isLoading = useLoading('user/getFullBusinessRuleDescImgs');
  const width = getWindowWidth();
  return (
    <Screen isWhite headerTitle="规则说明">
      {isLoading && ruleImages.length === 0 ? (
        <DelayedSpinner />
      ) : (
        <ScrollView>
          {ruleImages.map(({ value }) => (
            <Image.AutoHeight key={value} source={{ uri: value }} width={width} />
          ))}
          {ruleImages.length === 0 &&
            BUNDLED_IMAGES.map(([name, height]) => (
              <Image
                key={name}
                source={images[name]}
                resizeMode="stretch"
                style={{ width, height: (width * height) / IMAGE_WIDTH }}
              />
            ))}
        </ScrollView>
      )}
    </Screen>
  );
}
