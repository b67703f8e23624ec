import { Translate } from '~/_translate/Translate'

/** Of a ticked box, or of one that isn't. */
export function CheckboxAnswer({ value }: { value: unknown }) {
  const answers = { true: <Translate id="yes" defaultText="Yes" />, false: <Translate id="no" defaultText="No" /> }
  return answers[String(value) as keyof typeof answers] ?? String(value ?? '')
}
