import type { FieldInBuilder } from '../FieldInBuilder'

export const inputInBuilder: FieldInBuilder = {
  label: { id: 'input' },
  settings: 'InputOptionsSettings',
  defaultSearchRule: 'string',
  searchRules: ['string', 'range', 'none'],
  sample: { name: 'Name', savedValue: 'Lorem ipsum dolor sit amet' },
  hasPattern: true,
}
export const integerInBuilder: FieldInBuilder = {
  ...inputInBuilder,
  label: { id: 'integer' },
  defaultSearchRule: 'range',
  sample: { savedValue: 1 },
}
export const decimalInBuilder: FieldInBuilder = {
  ...integerInBuilder,
  label: { id: 'decimal' },
  sample: { savedValue: 0.5 },
}
