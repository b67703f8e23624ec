import { type Phrase, useTranslate } from './useTranslate'

/** The phrase as an element; nothing shows where neither phrase nor default exists. */
export const Translate = ({ id, defaultText = '', extraProps }: Phrase) => (
  <span className="translate">{useTranslate({ id, defaultText, extraProps })}</span>
)
