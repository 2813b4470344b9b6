import { Component, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { t } from '#/framework/core/i18n';
import { Failure } from '#/framework/runtime/layout/Failure';
import { Words } from '#/framework/runtime/layout/Words';
import { errors } from '#/platform/errors';

interface PageBoundaryProps {
  /** Leads back, where there is a way back. */
  leave?: () => void;
  children?: ReactNode;
}

/** Around each screen and tab: an error while it is drawn stays there, and the rest of the app lives on. */
export class PageBoundary extends Component<PageBoundaryProps, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(error: unknown) {
    errors.report(error);
  }

  private retry = () => this.setState({ hasFailed: false });

  render() {
    const { leave, children } = this.props;
    if (!this.state.hasFailed) return children;
    return (
      <View style={styles.place}>
        <Failure text={t('Page_hintBroken')} retry={this.retry} />
        {leave && (
          <Pressable accessibilityRole="button" onPress={leave} style={styles.back}>
            <Words quiet>{t('common_back')}</Words>
          </Pressable>
        )}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  place: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, backgroundColor: 'white' },
  back: { minWidth: 96, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
