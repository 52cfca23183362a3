/*
 * Fills its positioned ancestor; while covered, `inert` keeps clicks, focus and screen readers out
 * of the content.
 */
import type { CSSProperties } from 'react';
import type * as Phone from './CoveredView';

const FILL: CSSProperties = { display: 'flex', flexDirection: 'column', position: 'absolute', inset: 0 };

export const CoveredView: typeof Phone.CoveredView = ({ isCovered, children }) => (
  <div inert={isCovered} style={FILL}>
    {children}
  </div>
);
