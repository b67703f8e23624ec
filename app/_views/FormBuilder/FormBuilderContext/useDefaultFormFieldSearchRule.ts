import type { FormFieldType } from '~/types/FormFieldType'
import type { FieldSearchType } from '~/types/schemaEnumerations'

const defaultSearchRules: Partial<Record<string, FieldSearchType>> = {
  input: 'string',
  input_long: 'range',
  input_double: 'range',
  textarea: 'none',
  dropdown: 'dropdown',
  event_datetime: 'range',
  dataset_select: 'dataset_select',
  mention: 'string',
  viewer_input: 'none',
  label: 'string',
  contact: 'none',
  date: 'range',
  alt_post_id: 'none',
  atoms: 'none',
  images: 'string',
  video_private: 'string',
  prereq_ids: 'none',
} satisfies Partial<Record<FormFieldType, FieldSearchType>>

const lookup = { getDefaultSearchRule: ({ fieldType }: { fieldType: string }) => defaultSearchRules[fieldType] }

/** By which rule a new field can be searched, until somebody chooses another one. Some types have none. */
export const useDefaultFormFieldSearchRule = () => lookup
