import { createContext, useContext } from 'react'

/** What a member reads of a failure; a text stays as it is. */
export type FailureText = (failure: unknown) => string

/** What kits themselves say, of failures and else. The app around has phrases for the ids. */
export interface KitText {
  id: string
  defaultText: string
  /** Fills the placeholders of the app's phrase; the text above needs none. */
  extraProps?: Record<string, unknown>
  /** Where there is no app yet: the settings, and with them all phrases, may be what is missing. */
  german?: string
}

/** All that can be said of a part that can't go on. */
export const breakdown: KitText = {
  id: 'part_broken',
  defaultText: 'Aw snap! Something went wrong. Contact Support if error persists.',
  german: 'Hier ist etwas schiefgegangen. Bitte an den Support schreiben, wenn es so bleibt.',
}
/** For code or settings that haven't come. */
export const notLoaded: KitText = {
  id: 'part_not_loaded',
  defaultText: 'This couldn’t be loaded. Please check your connection.',
  german: 'Das konnte nicht geladen werden. Bitte die Verbindung prüfen.',
}
export const reload: KitText = { id: 'reload_page', defaultText: 'Reload', german: 'Neu laden' }

export const isPhrase = (failure: unknown): failure is KitText =>
  typeof failure === 'object' && failure !== null && 'id' in failure && 'defaultText' in failure

/** Where no app is around, or none yet. */
export const ownWords: FailureText = (failure) => {
  if (isPhrase(failure)) return (navigator.language.startsWith('de') && failure.german) || failure.defaultText
  return String((failure as { message?: unknown } | null | undefined)?.message ?? failure)
}

export const FailureTextContext = createContext(ownWords)

export const useFailureText = () => useContext(FailureTextContext)

/** A text of a kit in the member's language, for labels and buttons. */
export const useText = (id: string, defaultText: string, extraProps?: KitText['extraProps']) =>
  useFailureText()({ id, defaultText, extraProps })
