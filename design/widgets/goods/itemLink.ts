import type { Id } from 'app/core/id';
import type { DesignLink } from 'design/records';

export const itemLink = (id: Id): DesignLink => ({ page: '/pages/goods', query: `id=${id}` });
