import { Fragment, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

/** Enough for any phone, also where a row has a single line. */
const COUNT = 12;

/** The rows of a list that are still to come: one placeholder, repeated. */
export const Placeholders = ({ children }: { children: ReactElement }) => (
  <View role="progressbar" style={styles.frame}>
    {Array.from({ length: COUNT }, (_, index) => (
      <Fragment key={index}>{children}</Fragment>
    ))}
  </View>
);

const styles = StyleSheet.create({ frame: { flex: 1, overflow: 'hidden' } });
