import { isEqual, omit } from 'es-toolkit'
import { ownValue } from 'kits/react-tools/ownValue'
import type { FormField } from '~/_components/Post/fieldTypes/FieldComponentProps'
import { fieldsInBuilder } from '~/_components/Post/fieldTypes/fieldsInBuilder'
import { mergeEntries } from '~/_components/RecordForm/mergeEntries'
import { noList } from '~/_components/RecordForm/noList'
import type { Merge, RecordRules } from '~/_components/RecordForm/takeOverChanges'
import { getDropdownOptions, toChoiceText } from '~/_helpers/getDropdownOptions'
import type { FormFieldInput } from '~/graphql/gql/generated'
import type { FormDetails } from '~/graphql/hooks/forms/query/useForm'
import { mergeSecurity } from './fieldSecurity'

export const FieldLabelType = { input: 'input', post: 'post', search: 'search' } as const
export type FieldLabelType = keyof typeof FieldLabelType

// biome-ignore lint/suspicious/noExplicitAny: each type of field has settings of its own
export type FieldOptions = Record<string, any>

/** A field as the builder holds it. */
export interface BuilderField
  extends Partial<Omit<FormField, '__typename' | 'id' | 'name' | 'type' | 'label' | 'options'>> {
  /** The server's number, or a text while only the builder knows the field. */
  id: number | string
  /** The key of its value in posts. It never changes once the field is stored, nor does its type. */
  name: string
  type: string
  label: Partial<Record<FieldLabelType | 'inputSearch' | 'buttonLabelLabel', string>>
  options: FieldOptions
}

/** A form while it is built. */
export interface FormState {
  name: string
  description: string
  type: string
  options: Partial<Omit<NonNullable<FormDetails['options']>, '__typename'>>
  /** In the order in which posts show them. */
  fields: BuilderField[]
}

/** What a form holds before it has come. */
export const emptyForm: FormState = { name: '', description: '', type: '', options: {}, fields: [] }

const withoutTypename = <Content extends object>(record?: Content | null) =>
  omit({ __typename: undefined, ...record }, ['__typename']) as Omit<Content, '__typename'>

const hasChoices = (type?: string | null) => !!ownValue(fieldsInBuilder, type)?.hasChoices

/** Choices may be stored as one text. Some servers send one that looks like a number, or like true, as such. */
function toValues({ type, values }: Pick<FormField, 'type' | 'values'>) {
  const isChoice = hasChoices(type) && ['number', 'boolean'].includes(typeof values)
  return (typeof values === 'string' && values) || isChoice ? `${values}`.split(',') : values
}

export const toBuilderField = ({ __typename, label, ...field }: FormField): BuilderField => ({
  ...field,
  name: field.name ?? '',
  type: field.type ?? '',
  values: toValues(field),
  options: field.options ?? {},
  label: Object.fromEntries(Object.entries(withoutTypename(label)).map(([place, text]) => [place, text ?? ''])),
})

export const toFormState = ({ name, description, type, options, fields }: FormDetails): FormState => ({
  name: name ?? '',
  description: description ?? '',
  type: type ?? '',
  options: withoutTypename(options),
  fields: fields?.map(toBuilderField) ?? noList,
})

/** The default of a drop-down goes with its choice, or new posts would start with what nobody can choose. */
export const withOfferedDefault = (options: FieldOptions, values: unknown): FieldOptions => {
  const { default_value: wanted } = options
  const isOffered =
    !wanted || getDropdownOptions({ values: values as string[] }).some(({ value }) => value === `${wanted}`)
  return isOffered ? options : omit(options, ['default_value'])
}

const toNewValues = (values: unknown) => (Array.isArray(values) ? values.map(toChoiceText) : values)

export const toFieldInput = ({ id, type, name, label, ...field }: BuilderField): FormFieldInput => ({
  ...(typeof id === 'number' ? { formFieldId: id } : { type, name }),
  // a colleague may have removed the choice since
  options: hasChoices(type) ? withOfferedDefault(field.options, field.values) : field.options,
  label: { input: label.input, post: label.post, search: label.search },
  // as text, null would be a choice
  values: (typeof id === 'number' ? field.values : toNewValues(field.values)) ?? undefined,
  required: field.required,
  security: field.security,
  searchRules: field.searchRules,
  validationRegex: field.validationRegex,
})

const toEntries = (values: unknown) =>
  Array.isArray(values) ? values.map((choice) => ({ id: toChoiceText(choice) })) : []
const mergeTexts = mergeEntries<{ id: string }>(() => false)

/** Each choice is an entry by itself, and so is their order. What only looks otherwise stays as the server has it. */
const mergeChoices: Merge<unknown> = (written, before, now) => {
  const merged = mergeTexts(toEntries(written), toEntries(before), toEntries(now))
  return isEqual(merged, toEntries(now)) ? now : merged.map(({ id }) => id)
}

/** Others may change the same form meanwhile: fields follow them one by one, each key by key. */
export const formRules: RecordRules<FormState> = {
  records: { options: {} },
  merge: {
    fields: mergeEntries<BuilderField>((one, other) => one.name === other.name && one.type === other.type, {
      records: { label: {}, options: {} },
      merge: { values: mergeChoices, security: mergeSecurity },
    }),
  },
}
