import { createContext, type ReactNode, useContext } from 'react'
import type { Persistor } from './persistor'

const PersistorContext = createContext<Persistor | undefined>(undefined)

/** Hands the cache persistor to the few elements that control it. */
export const PersistorProvider = ({ persistor, children }: { persistor?: Persistor; children: ReactNode }) => (
  <PersistorContext value={persistor}>{children}</PersistorContext>
)
export const usePersistor = () => useContext(PersistorContext)
