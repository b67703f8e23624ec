import type { ChosenEntities } from '~/_components/Post/PostContext/types'
import type { FormDetails } from '~/graphql/hooks/forms/query/useForm'

export type FormField = NonNullable<FormDetails['fields']>[number]

/**
 * What each element of a field gets. An editing element shows `localValue` if it isn't undefined, else `savedValue`, else
 * `preFilledValue`. The editing elements stand in profiles too, where there is no post around, and nobody hands `chosen`
 * back.
 */
// biome-ignore lint/suspicious/noExplicitAny: each type of field has its own values
export interface FieldComponentProps<Written = any, Saved = any>
  extends Partial<Omit<FormField, '__typename' | 'id' | 'name' | 'label'>> {
  id?: number
  name: string
  label?: Partial<FormField['label']>
  padded?: boolean
  /** What the member has entered since the editor opened, in the form in which it is sent. */
  localValue?: Written
  /** The form in which the server returns it. It may be older than `localValue` and then only tells names. */
  savedValue?: Saved
  preFilledValue?: Written
  /** `chosen` are the entities of a picker, which the written form doesn't hold; they come back as `chosen`. */
  onChange: (value: Written, chosen?: ChosenEntities) => void
  chosen?: ChosenEntities
  /** For what a field starts with by itself. It is sent along, but it is no change of the member's. */
  onDefault?: (value: Written) => void
}

/** For the editing elements alone, as profiles use them. */
// biome-ignore lint/suspicious/noExplicitAny: each type of field has its own values
export type FieldFaceProps<Written = any, Saved = any> = Omit<FieldComponentProps<Written, Saved>, 'name'> & {
  name?: string
}
