import { render } from '@testing-library/react-native';
import { settings } from 'app/core/settings';
import type { ReactElement } from 'react';
import { PixelRatio } from 'react-native';
import { Image } from './Image';
import { RejustImg } from './RejustImg';

let mockProportion = 8;
jest.mock('./useImageProportion', () => ({ useImageProportion: () => mockProportion }));

const address = `${settings.imageOrigin}/a.jpg`;
const askedWidth = (picture: ReactElement) =>
  Number(/size=(\d+)x/.exec(JSON.stringify(render(picture).toJSON()))?.[1]);

test('a long picture is asked for no higher than every phone draws', () => {
  const long = <Image.AutoHeight source={{ uri: address }} width={360} />;
  expect(askedWidth(long) * mockProportion).toBeLessThanOrEqual(4096);
  expect(askedWidth(<RejustImg image={address} xdistance={360} />) * mockProportion).toBeLessThanOrEqual(
    4096,
  );
  expect(askedWidth(<Image source={{ uri: address }} style={{ width: 300, height: 4096 }} />)).toBe(300);
  mockProportion = 2;
  expect(askedWidth(long)).toBe(360 * PixelRatio.get());
  expect(askedWidth(<RejustImg image={address} xdistance={360} />)).toBeNaN();
});
