import type { FieldInBuilder } from '../FieldInBuilder'

export const labelInBuilder: FieldInBuilder = {
  label: { id: 'label' },
  settings: 'DefaultOption',
  defaultSearchRule: 'string',
  searchRules: ['string', 'none'],
  sample: null,
}
