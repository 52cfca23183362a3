/*
 * Draws the top-level rows of the menu in a scrolling list, with the footer fixed below it. It
 * starts with the built-in tree, so there are rows at once, and swaps in the tree from `readTree`
 * when that arrives. Which row is open isn't kept here but in the store, as
 * `settings.currentDrawerId`.
 */
import { useEffect, useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { ErrorBoundary } from '@/components/alerts/ErrorBoundary';
import { AppText } from '@/components/AppText';
import { store } from '@/store';
import { setCurrentDrawerIdAction } from '@/store/actions';
import { EDGE } from '@/utils/colors';
import { getAppVersion } from '@/utils/format';
import { responsiveWidth } from '@/utils/sizing';
import { Branch } from './Branch';
import { BUILT_IN_TREE } from './builtInTree';
import { CategoryItem } from './CategoryItem';
import { MenuFooter } from './MenuFooter';
import { readTree } from './readTree';
import { assignIds, isRendered } from './tree';

/**
 * The check avoids a store update when no row was tapped. With the empty id, `getExpanded` still
 * reports the one node that is open at first.
 */
function closeBranches() {
  if (store.getState().settings.currentDrawerId) store.dispatch(setCurrentDrawerIdAction(''));
}

/** The rows of the menu, the app's version and the footer. Whenever the menu opens, its rows are closed. */
export function DrawerContent() {
  const [tree, setTree] = useState(BUILT_IN_TREE);
  const [version, setVersion] = useState('');
  useEffect(() => {
    // Null leaves the built-in tree in place. An empty list is a valid menu and does replace it.
    readTree().then((read) => read && setTree(read));
    // If the version can't be read, it stays empty and its line isn't rendered.
    getAppVersion().then(setVersion, () => undefined);
  }, []);
  // A layout effect runs before the screen is painted, so an id left in the store isn't seen as an
  // open row. The cleanup resets it again when the menu unmounts.
  useLayoutEffect(() => {
    closeBranches();
    return closeBranches;
  }, []);

  // Ids are assigned before the filter, so a node that isn't rendered still takes a number: if the
  // second of three is dropped, the third keeps "2". A row that throws disappears alone, because
  // each has its own boundary.
  return (
    <>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.rows}>
        {assignIds(tree)
          .filter(isRendered)
          .map((item, index) => (
            <ErrorBoundary key={index} resetKey={tree} fallback={() => null}>
              <CategoryItem item={item} level={1} />
              <Branch item={item} level={1} />
            </ErrorBoundary>
          ))}
        {!!version && (
          <AppText size={10} color={EDGE} align="center" style={styles.version}>
            {version}
          </AppText>
        )}
      </ScrollView>
      <MenuFooter />
    </>
  );
}

const styles = StyleSheet.create({
  rows: { paddingBottom: responsiveWidth(5) },
  version: { marginTop: responsiveWidth(4) },
});
