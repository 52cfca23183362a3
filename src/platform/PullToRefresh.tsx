import { RefreshControl, type RefreshControlProps } from 'react-native';

const PINK = '#E9718B';

/** Pulling a page down at its top loads it anew. Goes into a scroll view as its `refreshControl`. */
export const PullToRefresh = (props: RefreshControlProps) => <RefreshControl tintColor={PINK} colors={[PINK]} {...props} />;
