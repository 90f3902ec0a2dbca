/*
 * Checks that a gate opens for a rule that names both its action and its subject, and that it
 * follows later changes of the rules without being mounted anew.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { appAbility } from '@/core/permissions';
import { KWBCan } from './KWBCan';

test('a gate follows the rights while its screen is open', () => {
  const update = (rules: Parameters<typeof appAbility.update>[0]) => act(() => appAbility.update(rules));
  const isOpen = () => screen.queryByText('inside') !== null;
  render(
    <KWBCan I="update" a="Ticket">
      <Text>inside</Text>
    </KWBCan>,
  );
  expect(isOpen()).toBe(false);
  // Neither rule fits: one differs in the case of the subject, the other in the action.
  update([
    { action: 'update', subject: 'ticket' },
    { action: 'move', subject: 'Ticket' },
  ]);
  expect(isOpen()).toBe(false);
  update([{ action: 'update', subject: 'Ticket' }]);
  expect(isOpen()).toBe(true);
  update([]);
  expect(isOpen()).toBe(false);
});
