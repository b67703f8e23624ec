/*
 * Gives the component that filters by a form field of a certain search type. All of them take the
 * same SearchFieldProps, so whoever renders a filter needs to know only its type. The wrapping by
 * withFieldName happens once, on load: done during a render it would make new component types each
 * time, and the fields would lose their state and focus.
 */
import { mapValues } from 'es-toolkit'
import { withFieldName } from 'kits/form-controls/FieldName'
import type { ComponentType } from 'react'
import { BadgeField } from './fieldTypes/BadgeField'
import { BooleanField } from './fieldTypes/BooleanField'
import { CheckboxField } from './fieldTypes/CheckboxField'
import { DatasetSelectField } from './fieldTypes/DatasetSelectField'
import { DateRangeField } from './fieldTypes/DateRangeField'
import { DropdownField } from './fieldTypes/DropdownField'
import { InputRangeField } from './fieldTypes/InputRangeField'
import { MentionField } from './fieldTypes/MentionField'
import { RadioField } from './fieldTypes/RadioField'
import { StringField } from './fieldTypes/StringField'
import type { SearchFieldProps } from './SearchFieldProps'

const filters: Record<string, ComponentType<SearchFieldProps>> = {
  string: StringField,
  boolean: BooleanField,
  checkbox: CheckboxField,
  dataset_select: DatasetSelectField,
  dropdown: DropdownField,
  mention: MentionField,
  radio: RadioField,
  dateRange: DateRangeField,
  inputRange: InputRangeField,
  badge: BadgeField,
}

/** By the search type of the field. Others can't be searched by. */
export const searchFormTypeMap: Partial<typeof filters> = mapValues(filters, withFieldName)
