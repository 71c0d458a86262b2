/*
 * Builds the JSON of the category tab from the department list. The result is one object and not
 * an array of widgets, so createLayout isn't involved. A new department needs an entry in both
 * tables below.
 */
import { type BannerTheme, getBannerUrl } from '../../../images/imageUrls';
import { DEPARTMENTS } from '../../catalog/departments';
import { categoryLink } from './widgets';

/**
 * Matched to DEPARTMENTS by position, whereas RELATED is matched by ID, so reordering the
 * departments changes their banner colors.
 */
const BANNER_THEMES: BannerTheme[] = ['forest', 'dawn', 'ocean', 'night', 'paper', 'forest', 'ocean', 'dawn'];

/** The IDs of related categories that each department recommends. */
const RELATED: Record<number, string> = {
  10: '163,164,153,171,161,162',
  11: '124,172,151,141,142,171',
  12: '131,132,142,141,143,153',
  13: '124,143,141,121,171,103',
  14: '124,172,113,171,131,153',
  15: '161,162,163,172,111,164',
  16: '101,153,171,152,102,103',
  17: '164,153,124,141,101,162',
};

/** The category tab: all departments with their banners and categories. */
export const categoryLayout = () =>
  JSON.stringify({
    height: 84,
    categories: DEPARTMENTS.map(({ id, name, categories }, index) => {
      // The first listing of the first category supplies the banner's drawing, so that category
      // must not be empty.
      const { drawing, finishes } = categories[0].listings[0];
      return {
        id,
        name,
        link: categoryLink(id),
        children: [
          {
            ids: String(id),
            title: '全部分类',
            url: getBannerUrl(
              '540x168',
              BANNER_THEMES[index],
              drawing,
              finishes[0],
              name,
              categories[0].features[0][0],
            ),
            link: categoryLink(id),
          },
          { ids: RELATED[id], title: '常常一起看' },
        ],
      };
    }),
  });
