import { useTranslation } from './TranslationContext'

export interface Phrase {
  id: string
  /** Used when the member's language has no phrase for the id. */
  defaultText?: string
  /** Values of the phrase's placeholders. */
  extraProps?: Record<string, unknown>
}

/** The phrase as a text, for labels, attributes and messages. */
export const useTranslate = ({ id, defaultText, extraProps }: Phrase) =>
  useTranslation().translate(id, { _: defaultText, ...extraProps })
