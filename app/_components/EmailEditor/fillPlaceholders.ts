export interface Replacement {
  /** Text in the exported HTML. */
  placeholder: string
  replacementHTML?: string | null
  /** A design without the placeholder is a mistake. */
  required?: boolean
}

/** Puts each text in the first place that is meant for it. */
export const fillPlaceholders = (html: string, replacements: Replacement[]) =>
  replacements.reduce(
    // by a function, since "$&" and the like would mean something in a text
    (filled, { placeholder, replacementHTML }) => filled.replace(placeholder, () => replacementHTML ?? ''),
    html,
  )
