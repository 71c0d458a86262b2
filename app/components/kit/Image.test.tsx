import { render } from '@testing-library/react-native';
import { settings } from 'app/core/settings';
import type { ReactElement } from 'react';
import { PixelRatio } from 'react-native';
import { Image } from './Image';
import { RejustImg } from './RejustImg';

let mockProportion = 8;
jest.mock('./useImageProportion', () => ({ useImageProportion: () => mockProportion }));

const url = `${settings.imageOrigin}/a.jpg`;
const getRequestedWidth = (image: ReactElement) =>
  Number(/size=(\d+)x/.exec(JSON.stringify(render(image).toJSON()))?.[1]);

test('requests tall images at no more than 4096 pixels, because many phones show no taller ones', () => {
  const tallImage = <Image.AutoHeight source={{ uri: url }} width={360} />;
  expect(getRequestedWidth(tallImage) * mockProportion).toBeLessThanOrEqual(4096);
  expect(getRequestedWidth(<RejustImg image={url} xdistance={360} />) * mockProportion).toBeLessThanOrEqual(
    4096,
  );
  expect(getRequestedWidth(<Image source={{ uri: url }} style={{ width: 300, height: 4096 }} />)).toBe(300);
  mockProportion = 2;
  expect(getRequestedWidth(tallImage)).toBe(360 * PixelRatio.get());
  expect(getRequestedWidth(<RejustImg image={url} xdistance={360} />)).toBeNaN();
});
