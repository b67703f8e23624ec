import { useState } from 'react'

/**
 * For state that follows a property: adjusts it while the element is drawn with a new value, so that the old state never
 * shows. It may only set state of the element itself.
 */
export function useOnChange<Value>(value: Value, adjust: (value: Value, before: Value) => void) {
  const [seen, setSeen] = useState(value)
  if (Object.is(value, seen)) return
  setSeen(value)
  adjust(value, seen)
}
