import type { Phrase } from '~/_translate/useTranslate'
import type { FieldSearchType } from '~/types/schemaEnumerations'
import type { FieldComponentProps } from './FieldComponentProps'

export type SearchRule = Exclude<FieldSearchType, 'boolean' | 'mention'>

/** The elements of the form builder by which administrators set what only one type of field has. */
export type OptionsSettings =
  | 'DataSetOptionsSettings'
  | 'DateOptionsSettings'
  | 'DropdownOptionsSettings'
  | 'InputOptionsSettings'
  | 'MentionOptionsSettings'
  | 'VideoOptionsSettings'
  /** Shows what is stored, and changes nothing. */
  | 'DefaultOption'

/** What the form builder has to know of a type of field. Nobody else loads it. */
export interface FieldInBuilder {
  /** What administrators call the type. */
  label: Phrase
  /** What can be set for such fields alone; null for nothing. */
  settings: OptionsSettings | null
  /** By which a new field can be searched; null for none. */
  defaultSearchRule: SearchRule | null
  /** Those that administrators choose from; empty where there is no choice. */
  searchRules: SearchRule[]
  /** What the preview shows to readers; null where the element needs no value for that, or shows them nothing. */
  sample: Partial<FieldComponentProps> | null
  /** Where the field is called something. Else everywhere. */
  labels?: ('input' | 'post' | 'search')[]
  /** Members choose from the `values` of the field. */
  hasChoices?: boolean
  /** A pattern can say what members may type. */
  hasPattern?: boolean
  /** Only under the name of its type the field does all that it can. This says what is missing under another one. */
  ownNameNote?: Phrase
}
