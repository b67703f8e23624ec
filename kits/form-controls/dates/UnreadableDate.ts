import { createContext } from 'react'

/** Says why a date was refused, by an example of one that can be read. */
export const UnreadableDate = createContext((example: string) => `This date can’t be read. Write it as in ${example}.`)
