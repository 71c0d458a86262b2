import type { ComponentType } from 'react';
import type { WidgetProps } from './records';

type Widget = ComponentType<WidgetProps<never>>;

/** The widgets by the name that a page uses. A widget's file runs when a page first shows it. */
const designComponentMap: Record<string, () => Widget> = {};

/** Nothing for a widget that this app doesn't know. */
export const getComponent = (name: string): Widget | undefined => designComponentMap[`design/${name}`]?.();
