import { Component, createElement, type ReactNode } from 'react';
import { markStale, viewOf, type View } from './layout';

/** React Native has several native names for some views. */
const NAMES: Record<string, string> = {
  RCTView: 'View',
  RCTText: 'Text',
  RCTModalHostView: 'Modal',
  RCTSinglelineTextInputView: 'TextInput',
  RCTMultilineTextInputView: 'TextInput',
  AndroidTextInput: 'TextInput',
  AndroidHorizontalScrollView: 'RCTScrollView',
};

type Point = { x: number; y: number };
// eslint-disable-next-line @typescript-eslint/no-explicit-any
type Props = { children?: ReactNode; [name: string]: any };

/** Stands for a native view. Like a phone, it answers questions about its position at once, also during React's layout effects. */
export class Host extends Component<Props> {
  /** The current scroll offset. */
  offset: Point = { x: 0, y: 0 };
  /** The position and size last passed to its `onLayout`. */
  told?: Pick<View, 'x' | 'y' | 'width' | 'height'>;

  /** The position in the window: with the current scroll offsets, or as if nothing were scrolled. */
  corner(isScrolled: boolean): Point {
    const { x, y, around } = viewOf(this);
    const corner = { x, y };
    for (let view = around; view; view = view.around) {
      const { offset } = view.host ?? {};
      corner.x += view.x - (isScrolled && offset ? offset.x : 0);
      corner.y += view.y - (isScrolled && offset ? offset.y : 0);
    }
    return corner;
  }

  measure(tell: (x: number, y: number, width: number, height: number, pageX: number, pageY: number) => void) {
    const { x, y, width, height } = viewOf(this);
    const corner = this.corner(true);
    tell(x, y, width, height, corner.x, corner.y);
  }

  measureInWindow(tell: (x: number, y: number, width: number, height: number) => void) {
    const { width, height } = viewOf(this);
    const { x, y } = this.corner(true);
    tell(x, y, width, height);
  }

  measureLayout(other: Host, tell: (x: number, y: number, width: number, height: number) => void) {
    const { width, height } = viewOf(this);
    const [own, others] = [this.corner(false), other.corner(false)];
    tell(own.x - others.x, own.y - others.y, width, height);
  }

  /** The methods that React Native's own components call on their native view. */
  obey(command: string, [x, y]: unknown[]) {
    if (command === 'scrollTo') setTimeout(() => this.slideTo({ x: Number(x), y: Number(y) }));
  }

  private contentSize() {
    const { parts = [] } = viewOf(this);
    return { width: Math.max(0, ...parts.map((part) => part.x + part.width)), height: Math.max(0, ...parts.map((part) => part.y + part.height)) };
  }

  /** The largest scroll offset. */
  end(): Point {
    const { width, height } = viewOf(this);
    const content = this.contentSize();
    return { x: Math.max(0, content.width - width), y: Math.max(0, content.height - height) };
  }

  slideTo(contentOffset: Point) {
    const { width, height } = viewOf(this);
    const contentSize = this.contentSize();
    this.offset = contentOffset;
    const event = { nativeEvent: { contentOffset, contentSize, layoutMeasurement: { width, height } } };
    this.props.onScroll?.(event);
    this.props.onMomentumScrollEnd?.(event);
  }

  setNativeProps() {}
  focus() {}
  blur() {}

  componentWillUnmount() {
    markStale();
  }
}

export const hostComponent = (nativeName: string) =>
  class extends Host {
    static displayName = nativeName;

    render() {
      markStale();
      return createElement(NAMES[nativeName] ?? nativeName, { ...this.props, host: this });
    }
  };
