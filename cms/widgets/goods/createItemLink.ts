import type { Id } from 'app/core/id';
import type { DesignLink } from 'cms/records';

export const createItemLink = (id: Id): DesignLink => ({ page: '/pages/goods', query: `id=${id}` });
