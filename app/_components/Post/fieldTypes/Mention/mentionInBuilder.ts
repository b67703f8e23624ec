import type { FieldInBuilder } from '../FieldInBuilder'

export const mentionInBuilder: FieldInBuilder = {
  label: { id: 'mention' },
  settings: 'MentionOptionsSettings',
  defaultSearchRule: 'string',
  searchRules: ['string', 'none'],
  sample: null,
}
