/*
 * Draws the full passenger list inside `IfSeen`, without any tabs.
 */
import { AllPassengers } from './lists/AllPassengers';
import { IfSeen } from './lists/IfSeen';

export default function TripCustomer() {
  return (
    <IfSeen>
      <AllPassengers />
    </IfSeen>
  );
}
