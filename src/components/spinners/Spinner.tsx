import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

/** The system's spinner, with a name for screen readers. */
export const Spinner = (props: ActivityIndicatorProps) => <ActivityIndicator accessible role="progressbar" aria-label="Loading" {...props} />;
