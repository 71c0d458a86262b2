/*
 * Builds the category tab as JSON text from the departments, giving each one a single child whose
 * banner leads to the whole department.
 */
import { bannerPicture, type Mood } from '../../pictures/address';
import { DEPARTMENTS } from '../departments';
import { categoryLink } from './widgets';

/**
 * Matched to departments by position, so there must be at least as many moods as departments.
 */
const MOODS: Mood[] = ['forest', 'dawn', 'ocean', 'night', 'paper', 'forest', 'ocean', 'dawn'];

/** The category tab: every department with its banner and its categories. */
export const categoryLayout = () =>
  JSON.stringify({
    height: 84,
    categories: DEPARTMENTS.map(({ id, name, categories }, place) => {
      // The first listing of the first category lends its drawing and finish to the banner, so
      // neither list may be empty.
      const { drawing, finishes } = categories[0].listings[0];
      return {
        id,
        name,
        link: categoryLink(id),
        children: [
          {
            ids: String(id),
            title: '全部分类',
            url: bannerPicture(
              '540x168',
              MOODS[place],
              drawing,
              finishes[0],
              name,
              categories[0].features[0][0],
            ),
            link: categoryLink(id),
          },
        ],
      };
    }),
  });
