/*
 * Wraps a dynamic import in a component that can stand in a table of kinds like any other, and
 * tries again after a failed load.
 */
import { useEffect, useState } from 'react';
import { useCode } from '@/components/async';
import type { Kind, KindProps } from './kindInputs';

const RETRY_MS = 5000;

type LazyProps<Name extends string> = KindProps & { load: () => Promise<Record<Name, Kind>>; name: Name };

function LazySection<Name extends string>({ load, name, ...props }: LazyProps<Name>) {
  const [isMissing, setMissing] = useState(false);
  // A failure sets `isMissing`, which switches loading off. The timer below clears it after 5
  // seconds, and the load is attempted again.
  const Section: Kind | undefined = useCode(load, !isMissing, () => setMissing(true))?.[name];
  useEffect(() => {
    if (!isMissing) return undefined;
    const timer = setTimeout(() => setMissing(false), RETRY_MS);
    // Stops the timer if the section unmounts while it waits.
    return () => clearTimeout(timer);
  }, [isMissing]);
  return Section && <Section {...props} />;
}

/** A kind of section whose code is loaded when a page first contains it. Until then it renders nothing. */
export function lazyKind<Name extends string>(load: () => Promise<Record<NoInfer<Name>, Kind>>, name: Name): Kind {
  return function LazyKind(props) {
    return <LazySection {...props} load={load} name={name} />;
  };
}
