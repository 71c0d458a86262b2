import type { Category, Listing } from './listing';

const PARTS = {
  门封条: 39,
  遥控器: 29,
  温控器: 59,
  安装支架: 49,
  电源线: 25,
  清洁套装: 35,
  控制面板: 129,
  减震脚垫: 19,
  进水软管: 45,
  密封胶圈: 15,
  电机总成: 269,
  维修工具: 55,
};

/** The number of spare parts. Lists of a real shop aren't longer. */
const COUNT = 1000;

const createListings = ({ name: category }: Category, { drawing, model, finishes }: Listing): Listing[] =>
  Object.entries(PARTS).map(([part, price]) => ({
    drawing,
    model: `PJ-${model}`,
    name: `原装配件 ${part} 适用${category} ${model}`,
    slogan: '原厂直供，尺寸分毫不差',
    finishes: finishes.slice(0, 1),
    sizes: { '1件': price },
  }));

/** Creates spare parts for the items of these categories. */
export const createSpareParts = (categories: Category[]): Category => ({
  id: 950,
  name: '配件',
  sizeName: '规格',
  features: [['原装配件', '与整机同厂同线生产']],
  parameters: { 说明: '购买前请核对机型' },
  dimensions: [200, 120, 60, 1],
  listings: categories
    .flatMap((category) => category.listings.flatMap((listing) => createListings(category, listing)))
    .slice(0, COUNT),
});
