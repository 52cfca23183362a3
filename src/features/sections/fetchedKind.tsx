/*
 * Wraps a section whose code is loaded on demand, so that a page can use it like any other kind;
 * after a failed load it pauses for five seconds and then asks again.
 */
import { useEffect, useState } from 'react';
import { useCode } from '@/components/async';
import type { Kind, KindProps } from './kindInputs';

const AGAIN_MS = 5000;

type FetchedProps<Name extends string> = KindProps & { load: () => Promise<Record<Name, Kind>>; name: Name };

function Fetched<Name extends string>({ load, name, ...props }: FetchedProps<Name>) {
  const [isMissing, setMissing] = useState(false);
  const Section: Kind | undefined = useCode(load, !isMissing, () => setMissing(true))?.[name];
  useEffect(() => {
    if (!isMissing) return undefined;
    const timer = setTimeout(() => setMissing(false), AGAIN_MS);
    return () => clearTimeout(timer);
  }, [isMissing]);
  return Section && <Section {...props} />;
}

/** A kind whose code comes when a page first holds it. Until then it takes no room. */
export function fetchedKind<Name extends string>(load: () => Promise<Record<NoInfer<Name>, Kind>>, name: Name): Kind {
  // Each call makes a new component type, so calling fetchedKind during a render would remount the
  // section every time.
  return function FetchedKind(props) {
    return <Fetched {...props} load={load} name={name} />;
  };
}
