import { Component, type ErrorInfo, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { crashReports } from '@/platform/vendors/crashReports';
import { GREY } from '@/utils/colors';

type Props = {
  children?: ReactNode;
  /** Drawn in place of the line of text; `retry` draws the children afresh. */
  fallback?: (retry: () => void) => ReactNode;
  /** What the part is drawn from. When it changes, a part that failed gets another try; a sound one keeps its state. */
  resetKey?: unknown;
};

/** Keeps a part of a screen that fails while drawing from taking the rest with it. */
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
      // The notice matters more than the report.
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
