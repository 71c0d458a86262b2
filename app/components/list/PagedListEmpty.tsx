import type { SvgType } from 'app/components/kit/Svg';
import type { ReactNode } from 'react';
import { EmptyState } from './EmptyState';

interface PagedListEmptyProps {
  emptyText?: string;
  emptyIcon?: SvgType;
  /** Shown below the text, such as a button. */
  extraContent?: ReactNode;
}

/** The default empty state of a `PagedList`. */
export const PagedListEmpty = ({ emptyText = '暂无数据', emptyIcon, extraContent }: PagedListEmptyProps) => (
  <EmptyState text={emptyText} icon={emptyIcon}>
    {extraContent}
  </EmptyState>
);
