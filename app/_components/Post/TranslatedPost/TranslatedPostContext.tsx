import { createStore } from 'kits/react-tools/createStore'
import { useStore } from 'kits/react-tools/useStore'
import { createContext, type ReactNode, useContext, useState } from 'react'

interface TranslatedText {
  /** What tells whether the text is still the one that was translated. */
  original: unknown
  text: string
}
export interface TranslatedPost {
  /** The code of its language; empty while the post is read as it was written. */
  language: string
  title?: TranslatedText
  /** By the names of the form's fields. */
  fields: Record<string, TranslatedText | undefined>
  /** By their ids. */
  comments: Record<number, TranslatedText | undefined>
}

export const untranslated: TranslatedPost = { language: '', title: undefined, fields: {}, comments: {} }
const Context = createContext(createStore(untranslated))

/** Holds the open post in another language, for who reads it: the post itself stays as it was written. */
export function TranslatedPostProvider({ children }: { children: ReactNode }) {
  const [translated] = useState(() => createStore(untranslated))
  return <Context value={translated}>{children}</Context>
}

export const useTranslatedPost = () => useContext(Context)

/** The translation of one text, as long as its original hasn't changed since; else the text itself. */
export function useTranslatedText<Text>(
  text: Text,
  find: (post: TranslatedPost) => TranslatedText | undefined,
  original: unknown = text,
) {
  const translated = useStore(useTranslatedPost(), find)
  return translated && translated.original === original ? translated.text : text
}
