import type { Phrase } from './useTranslate'

/** A failure that the client finds itself, and tells in the member's language. */
export class PhraseError extends Error implements Phrase {
  readonly id: string
  readonly defaultText: string
  readonly extraProps?: Record<string, unknown>

  constructor(id: string, defaultText: string, extraProps?: Record<string, unknown>, options?: ErrorOptions) {
    super(defaultText, options)
    this.name = 'PhraseError'
    this.id = id
    this.defaultText = defaultText
    this.extraProps = extraProps
  }
}
