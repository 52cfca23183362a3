import { Component, createElement, type ReactNode } from 'react';
import { contentOf, frameOf, markStale, type Frame } from './layout';

/** The names by which the testing library knows them. */
const NAMES: Record<string, string> = {
  RCTView: 'View',
  RCTText: 'Text',
  RCTVirtualText: 'Text',
  RCTImageView: 'Image',
  RCTModalHostView: 'Modal',
  RCTSinglelineTextInputView: 'TextInput',
  RCTMultilineTextInputView: 'TextInput',
  AndroidTextInput: 'TextInput',
  AndroidHorizontalScrollView: 'RCTScrollView',
};

type Scrolled = { nativeEvent: { contentOffset: Point; contentSize: Size; layoutMeasurement: Size } };
type Point = { x: number; y: number };
type Size = { width: number; height: number };

type Props = { children?: ReactNode; onScroll?: (event: Scrolled) => void; onMomentumScrollEnd?: (event: Scrolled) => void };

/** A view that a phone would draw natively. It tells its place as a phone does: at once, also in the middle of React's layout effects. */
export class Host extends Component<Props> {
  offset: Point = { x: 0, y: 0 };
  /** Where it lay when it was last told. */
  told?: Pick<Frame, 'x' | 'y' | 'width' | 'height'>;

  measure(tell: (x: number, y: number, width: number, height: number, pageX: number, pageY: number) => void) {
    const { x, y, width, height } = frameOf(this);
    this.measureInWindow((left, top) => tell(x, y, width, height, left, top));
  }

  measureInWindow(tell: (x: number, y: number, width: number, height: number) => void) {
    const { left, top, width, height, scrollers } = frameOf(this);
    const scrolled = (axis: keyof Point) => scrollers.reduce((sum, { offset }) => sum + offset[axis], 0);
    tell(left - scrolled('x'), top - scrolled('y'), width, height);
  }

  /** Leaves out how far anything is scrolled. */
  measureLayout(other: Host, tell: (x: number, y: number, width: number, height: number) => void) {
    const [own, others] = [frameOf(this), frameOf(other)];
    tell(own.left - others.left, own.top - others.top, own.width, own.height);
  }

  /** What React Native's own components ask of the view beneath them. */
  obey(command: string, [x, y]: unknown[]) {
    if (command === 'scrollTo') setTimeout(() => this.scrollTo({ x: Number(x), y: Number(y) }));
  }

  scrollTo(contentOffset: Point) {
    const { width, height } = frameOf(this);
    this.offset = contentOffset;
    const event = { nativeEvent: { contentOffset, contentSize: contentOf(this), layoutMeasurement: { width, height } } };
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
