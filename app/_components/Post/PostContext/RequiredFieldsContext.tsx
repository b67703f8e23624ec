import { createContext, type ReactNode, useCallback, useContext, useMemo, useState } from 'react'

/** Long enough for what is required to scroll into view and flash. */
const PULSE = 100

interface RequiredFields {
  /** Shows the reader what is still to be done. */
  notifyRequiredFields: () => void
  shouldBeNotified: boolean
}
const RequiredFieldsContext = createContext<RequiredFields | null>(null)

export function RequiredFieldsContextProvider({ children }: { children: ReactNode }) {
  const [shouldBeNotified, setShouldBeNotified] = useState(false)
  const notifyRequiredFields = useCallback(() => {
    setShouldBeNotified(true)
    setTimeout(() => setShouldBeNotified(false), PULSE)
  }, [])
  const value = useMemo(() => ({ notifyRequiredFields, shouldBeNotified }), [notifyRequiredFields, shouldBeNotified])
  return <RequiredFieldsContext value={value}>{children}</RequiredFieldsContext>
}

/** Null outside a post that is read. */
export const useRequiredFieldsContext = () => useContext(RequiredFieldsContext)
