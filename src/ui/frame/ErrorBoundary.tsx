import { Component, type ErrorInfo, type ReactNode } from 'react';
import { CvnButton2, CvnTag2 } from '~/ui/kit/react';
import styles from './ErrorBoundary.module.css';

interface Failure {
  error: unknown;
  /** The components around the one that failed. */
  viewTrace: string;
}

/** Keeps a part of the window that can't be drawn from taking the rest with it. */
export class ErrorBoundary extends Component<{ feature: string; children: ReactNode }, { failure?: Failure }> {
  override state: { failure?: Failure } = {};

  static getDerivedStateFromError(error: unknown) {
    return { failure: { error, viewTrace: '' } };
  }

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    const viewTrace = componentStack ?? '';
    console.error(`Error in ${this.props.feature}:`, error, viewTrace);
    this.setState({ failure: { error, viewTrace } });
  }

  override render() {
    const { failure } = this.state;
    if (!failure) return this.props.children;
    const { message = String(failure.error ?? ''), stack = '' } = failure.error instanceof Error ? failure.error : {};
    return (
      <div className={styles.panel} role="alert">
        <CvnTag2 iconName="error-s" status="error" emphasis="strong">
          Error in {this.props.feature}
        </CvnTag2>
        <p>{message || 'An unexpected error occurred'}</p>
        <CvnButton2 size="sm" kind="secondary" onClick={() => this.setState({ failure: undefined })}>
          Try again
        </CvnButton2>
        <details>
          <summary>Error Details</summary>
          <pre>
            {stack}
            {failure.viewTrace}
          </pre>
        </details>
      </div>
    );
  }
}
