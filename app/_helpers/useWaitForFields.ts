import { askFields, HeldBack, waitForFields } from 'kits/react-tools/HeldBack'
import { useContext } from 'react'

/** Waits until the fields around know what was entered: somebody may have been named a moment ago. */
export function useWaitForFields() {
  const fields = useContext(HeldBack)
  return () => waitForFields(() => askFields(fields))
}
