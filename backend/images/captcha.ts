import { CAPTCHA } from '../domain/accounts/people';
import { group, rect, stroke, text } from './svg';

const letters = [...CAPTCHA].map((letter, index) =>
  text(10 + index * 16, 25, 20, '#00706d', letter, { transform: `rotate(${index % 2 ? 9 : -9} 40 18)` }),
);
const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 80 36">${group(
  {},
  rect(0, 0, 80, 36, 0, '#e8f6f6'),
  stroke('M4 28 C 24 4, 50 34, 76 8', '#9ad4d2', 2),
  ...letters,
)}</svg>`;

/** The captcha image. It always shows the same letters, so that tests can enter them. */
export const CAPTCHA_IMAGE = `data:image/svg+xml;base64,${Buffer.from(drawing).toString('base64')}`;
