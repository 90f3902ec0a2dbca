import { act, render, screen } from '@testing-library/react-native';
import { I18n } from '@/core/texts';
import { NewsStore } from '@/data/stores';
import { ListTabs } from './ListTabs';

test('notices are counted once their lists have been read', () => {
  I18n.changeLanguage('vi');
  render(<ListTabs shown={0} onTurn={jest.fn()} />);
  screen.getByText('Nhà xe (–)');
  act(() => NewsStore.assign({ loaded: true, totalUnreadNotification: 3 }));
  screen.getByText('Nhà xe (3)');
});
