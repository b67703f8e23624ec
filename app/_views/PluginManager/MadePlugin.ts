import { createContext } from 'react'

/** The id of the plugin that was just made here: its card leads to itself. */
export const MadePlugin = createContext<number | undefined>(undefined)
