import { useAppState, useDispatch } from 'app/core/store/hooks';
import { useEffect } from 'react';
import { SwitchRow } from './SwitchRow';

/** Turns employee welfare prices on or off. Hidden for accounts that aren't entitled to them. */
export function WelfareSwitch() {
  const dispatch = useDispatch();
  const isEntitled = useAppState(({ user }) => user.hasNeigouQualification);
  const { quantity, employeeDiscountEnable } = useAppState(({ user }) => user.neigouStatus);
  useEffect(() => {
    dispatch({ type: 'user/getInitNeigouStatus' });
  }, [dispatch]);
  if (!isEntitled) return null;
  return (
    <SwitchRow
      title="工会福利模式"
      note={employeeDiscountEnable ? `余${quantity}台福利名额` : undefined}
      checked={employeeDiscountEnable}
      onChange={(enabled) => dispatch({ type: 'user/switchNeigouQualification', payload: { enabled } })}
    />
  );
}
