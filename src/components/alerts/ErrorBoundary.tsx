import { Component, type ErrorInfo, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { crashReports } from '@/platform/vendors/crashReports';
import { GREY } from '@/utils/colors';

type Props = {
  children?: ReactNode;
  /** Rendered instead of the usual line of text; `retry` renders the children again. */
  fallback?: (retry: () => void) => ReactNode;
  /** The data that the children show. When it changes, children that failed are rendered again; others keep their state. */
  resetKey?: unknown;
};

/** If its children throw while they render, the rest of the screen stays. */
export class ErrorBoundary extends Component<Props, { hasError: boolean }> {
  state = { hasError: false };

  static getDerivedStateFromError() {
    return { hasError: true };
  }

  componentDidUpdate(former: Props, { hasError: hadError }: { hasError: boolean }) {
    if (hadError && former.resetKey !== this.props.resetKey) this.setState({ hasError: false });
  }

  componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    try {
      crashReports.nonFatal(new Error(componentStack ?? ''), `${error}`);
    } catch {
      // Showing the notice matters more than reporting the error.
    }
  }

  render() {
    if (!this.state.hasError) return this.props.children;
    if (this.props.fallback) return this.props.fallback(() => this.setState({ hasError: false }));
    return (
      <View style={styles.notice}>
        <Text style={styles.text}>Oops! Something went wrong!</Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  notice: { width: '100%', height: 100, alignItems: 'center', justifyContent: 'center' },
  text: { fontFamily: 'reg', fontSize: 14, color: GREY, textAlign: 'center' },
});
