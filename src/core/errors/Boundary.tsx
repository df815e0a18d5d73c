import { Children, Component, type ReactNode } from "react";
import { ErrorTracker } from "./errorTracker";

type Content = ReactNode | (() => ReactNode);

interface BoundaryProps {
  /** As a function, it may itself fail. */
  children: Content;
  /** What the part shows. Another value gives a part that has failed a new try. */
  subject?: unknown;
  /** Stands for the part that can't be drawn; without it nothing does. */
  renderFailure?: (retry: () => void) => ReactNode;
}

interface BoundaryState {
  subject: unknown;
  hasFailed: boolean;
}

const Part = ({ content }: { content: Content }) => (typeof content === "function" ? content() : content);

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
    return this.state.hasFailed ? (
      renderFailure?.(() => this.setState({ hasFailed: false }))
    ) : (
      <Part content={children} />
    );
  }
}

/** In place of a fragment: each child gets a boundary of its own, as the sections of a screen need. */
export const Boundaries = ({ children }: { children: ReactNode }) =>
  Children.map(children, (child) => child && <Boundary>{child}</Boundary>);
