import type { Phrase } from '~/_translate/useTranslate'
import type { FormField } from './FieldComponentProps'

/** What a value is made of. By this it is told from what another type has left, compared, and joined with others' edits. */
export type Held =
  /** A text, a number, or yes and no. The element may get any of them: another type may have left it under the field's name. */
  | 'value'
  /** A text alone. */
  | 'text'
  | 'richText'
  | 'record'
  /** Entries with an `id` and words of their own. */
  | 'records'
  | 'files'
  /** A list that is sent as one text, with "," between its entries. */
  | 'names'

/**
 * What a type of field is to all who keep, compare and send posts. They do so where nothing is drawn, too: elements stand in
 * `fieldTypeComponentMap`, and no definition imports one.
 */
// biome-ignore lint/suspicious/noExplicitAny: each type of field has its own values
export interface FieldDefinition<Written = any, Saved = Written> {
  holds: Held
  /** How a field would send what the server has returned; null where it takes that as it is. */
  toWritten: ((saved: Saved) => Written) | ([Saved] extends [Written] ? null : never)
  /** Whether an entry of its list says something. Else all do. */
  isFilled?: (entry: Saved extends (infer Entry)[] ? Entry : never) => boolean
  /** What a required record still lacks. Else none of its parts may be empty. */
  findEmptyKeys?: (record: Written) => string[]
  /** Why a value that is filled in can't be published, also where the field may stay empty. */
  findFault?: (value: Written | Saved) => Phrase | undefined
  /** By the field's settings. Else members always fill it in. */
  isForMembers?: (options: Record<string, unknown>) => boolean
  /**
   * The one part of a required record that an author can be asked for, by the field's settings; null where there is none, and
   * nobody can be asked for a value. Else it is the whole value.
   */
  askedPart?: (options: Record<string, unknown>) => { key: string; label: string } | null
  /**
   * Where members can only choose: whether there is anything, by the field's settings, or the data set that has it. `canChoose`
   * knows the rest.
   */
  choices?: (field: Partial<Pick<FormField, 'values' | 'options'>>) => boolean | { dataSetId: number }
}
