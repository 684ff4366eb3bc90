import { Component, type ReactNode } from 'react';
import type { AppDefinition } from '../definition/app';
import type { LayoutObject } from '../definition/object';
import { tracing } from '../device/tracing';
import { ErrorBox } from './ErrorBox';

interface Props {
  readonly object: LayoutObject;
  readonly app: AppDefinition;
  /** Puts the box where the object would stand. Without it the box stands where the boundary does. */
  readonly place?: (box: ReactNode) => ReactNode;
  readonly children: ReactNode;
}

interface State {
  readonly failed: boolean;
}

/** Keeps the failure of one object from the rest of the screen; a press on the box draws it anew. */
export class ErrorBoundary extends Component<Props, State> {
  override state: State = { failed: false };

  static getDerivedStateFromError(): State {
    return { failed: true };
  }

  override componentDidCatch(error: unknown) {
    const reason = error instanceof Error ? error.message : 'unknown';
    console.error(`Error rendering: ${nameOf(this.props)}`, reason);
    tracing.captureException(error);
  }

  private readonly reset = () => this.setState({ failed: false });

  override render() {
    if (!this.state.failed) return this.props.children;
    const box = <ErrorBox message={`Error rendering: ${nameOf(this.props)}`} onReset={this.reset} />;
    return this.props.place ? this.props.place(box) : box;
  }
}

function nameOf({ object, app }: Props): string {
  if (object.type !== 'libraryComponent') return object.type;
  const { libraryName, componentName } = object.attributes;
  const manifest =
    app.libraryComponentManifests[libraryName]?.[componentName] ?? object.libraryComponentManifest;
  return manifest?.displayName ?? `${libraryName}.${componentName}`;
}
