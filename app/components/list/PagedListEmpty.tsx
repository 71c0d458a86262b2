import type { SvgType } from 'app/components/kit/Svg';
import type { ReactNode } from 'react';
import { EmptyState } from './EmptyState';

interface PagedListEmptyProps {
  emptyText?: string;
  emptyIcon?: SvgType;
  /** Stands under the text, as a button does. */
  extraContent?: ReactNode;
}

/** The empty view of a `PagedList`. */
export const PagedListEmpty = ({ emptyText = '暂无数据', emptyIcon, extraContent }: PagedListEmptyProps) => (
  <EmptyState text={emptyText} icon={emptyIcon}>
    {extraContent}
  </EmptyState>
);
