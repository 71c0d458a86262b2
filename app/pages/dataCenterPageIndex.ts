import { notBuiltPage } from 'app/core/navigation/page';

export const dataCenterPageIndex = {
  DataAnalysis: notBuiltPage,
  DataCenter: notBuiltPage,
  DataVisitDetail: notBuiltPage,
};
