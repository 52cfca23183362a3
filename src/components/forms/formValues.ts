/** A form's values, kept outside React so that a keystroke redraws its own field alone. */
export function formValues<Values extends object>(initial: Values) {
  let values = initial;
  const listeners = new Set<() => void>();
  return {
    /** For handlers. While drawing, use `useField`. */
    read: () => values,
    /** Also for what the shopper does not type: the city of a pincode, a saved address. */
    change(part: Partial<Values>) {
      values = { ...values, ...part };
      listeners.forEach((listener) => listener());
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
}
