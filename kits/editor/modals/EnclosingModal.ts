import { createContext, useContext } from 'react'

/** Closes the modal that the element stands in, and no other. */
export const EnclosingModal = createContext<(() => void) | undefined>(undefined)

/** Undefined for what stands on the page. */
export const useCloseEnclosingModal = () => useContext(EnclosingModal)
