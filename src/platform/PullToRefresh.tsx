import { RefreshControl, type RefreshControlProps } from 'react-native';

const PINK = '#E9718B';

/** Loads a page again when it is pulled down at its top. Give it to a scroll view as `refreshControl`. */
export const PullToRefresh = (props: RefreshControlProps) => <RefreshControl tintColor={PINK} colors={[PINK]} {...props} />;
