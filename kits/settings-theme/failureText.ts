import { createContext, useContext } from 'react'

/** What a member reads of a failure; a text stays as it is. */
export type FailureText = (failure: unknown) => string

/** All that can be said of a part that can't go on. */
export const breakdown = new Error('Aw snap! Something went wrong. Contact Support if error persists.')

const ownWords: FailureText = (failure) =>
  String((failure as { message?: unknown } | null | undefined)?.message ?? failure)

/** The app around gives phrases for what only engineers understand. */
export const FailureTextContext = createContext(ownWords)

export const useFailureText = () => useContext(FailureTextContext)
