import { createContext, useContext } from 'react'

/** What a member reads of a failure; a text stays as it is. */
export type FailureText = (failure: unknown) => string

const ownWords: FailureText = (failure) =>
  String((failure as { message?: unknown } | null | undefined)?.message ?? failure)

/** The app around gives phrases for what only engineers understand. */
export const FailureTextContext = createContext(ownWords)

export const useFailureText = () => useContext(FailureTextContext)
