import { Component, type ReactNode } from "react";
import { ErrorTracker } from "./errorTracker";

interface BoundaryProps {
  children: ReactNode;
  /** What the part shows. Another value gives a part that has failed a new try. */
  subject?: unknown;
  /** Stands for the part that can't be drawn; without it nothing does. */
  renderFailure?: (retry: () => void) => ReactNode;
}

interface BoundaryState {
  subject: unknown;
  hasFailed: boolean;
}

/** A list draws the same row many times. */
const reported = new Set<string>();

/** Keeps an error in drawing one part of the app from taking away what stands around it. */
export class Boundary extends Component<BoundaryProps, BoundaryState> {
  override state: BoundaryState = { subject: this.props.subject, hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  static getDerivedStateFromProps({ subject }: BoundaryProps, state: BoundaryState) {
    return subject === state.subject ? null : { subject, hasFailed: false };
  }

  override componentDidCatch(error: unknown) {
    if (!reported.has(String(error))) {
      reported.add(String(error));
      ErrorTracker.captureException(error);
    }
  }

  override render() {
    const { children, renderFailure } = this.props;
    return this.state.hasFailed ? renderFailure?.(() => this.setState({ hasFailed: false })) : children;
  }
}
