import { useOnChange } from 'kits/react-tools/useOnChange'
import { useState } from 'react'

/** What a field shows, and what notes a choice. Its owner may set the value from the start, later or never. */
export function useChoice<Value>(given: Value | null | undefined, initial: Value) {
  const [chosen, setChosen] = useState(given)
  useOnChange(given, setChosen)
  return [given ?? chosen ?? initial, setChosen] as const
}
