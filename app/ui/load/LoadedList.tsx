import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View, type RefreshControlProps } from 'react-native';
import { KWBScrollView } from '../basics';
import { EmptyState, failureText, type EmptyStateProps } from '../emptyState';
import { Cell } from './Cell';
import { LoadFailed } from './LoadFailed';
import { Loading } from './Loading';
import { Placeholders } from './Placeholders';
import { PullToRefresh } from './PullToRefresh';
import { StaleNotice } from './StaleNotice';
import type { Loaded } from './useLoad';

interface LoadedListProps<Item> {
  /** What `useLoad` gives, or `loadedOf` a store. */
  loaded: Loaded<readonly Item[]>;
  /** Holds the place of a row; the list is full of them until it is there. */
  placeholder?: ReactElement;
  /** Stands in the list's place instead, as it is. */
  skeleton?: ReactNode;
  /** What to say where there is nothing to list. */
  empty?: Omit<EmptyStateProps, 'failure'>;
  /** Draws the list: a `FlashList` takes these properties as they are. */
  children: (list: ListProps<Item>) => ReactNode;
}

interface ListProps<Item> {
  data: readonly Item[];
  refreshControl: ReactElement<RefreshControlProps>;
  CellRendererComponent: typeof Cell;
}

/** Around a list: what stands there while it loads, when that fails and when it is empty. Pulled down, it reads again. */
export function LoadedList<Item>({
  loaded,
  placeholder,
  skeleton = placeholder ? <Placeholders>{placeholder}</Placeholders> : <Loading />,
  empty,
  children,
}: LoadedListProps<Item>) {
  if (loaded.state === 'loading') return skeleton;
  if (loaded.state === 'failed') {
    return (
      <View style={styles.empty}>
        <LoadFailed {...loaded} />
      </View>
    );
  }
  const { data, failure, isReloading } = loaded;
  const reload = () => void loaded.reload();
  const refreshControl = <PullToRefresh refreshing={isReloading} onRefresh={reload} />;
  return (
    <View style={styles.frame}>
      {data.length > 0 ? (
        children({ data, refreshControl, CellRendererComponent: Cell })
      ) : (
        <KWBScrollView autoFocus={false} refreshControl={refreshControl} contentContainerStyle={styles.empty}>
          <EmptyState {...empty} />
        </KWBScrollView>
      )}
      {/* Below the list, where it pushes no row away from the finger. */}
      {failure && !isReloading && <StaleNotice text={failureText(failure)} onPress={reload} />}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1 }, empty: { flexGrow: 1, justifyContent: 'center' } });
