/** Time of day for an installation appointment (`WorkOrder.appointmentRange`). */
export const serviceTimesMap: Partial<Record<number, string>> = {
  1: '全天',
  2: '上午',
  3: '下午',
  4: '晚上',
};
