import type { FieldDefinition } from '../FieldDefinition'
import type { SavedMention } from './mentionForm'

export const mentionDefinition: FieldDefinition<string, SavedMention[]> = {
  holds: 'names',
  toWritten: (mentions) =>
    mentions
      .flatMap(({ user_id, group_id }) => (user_id ? `users-${user_id}` : group_id ? `groups-${group_id}` : []))
      .join(','),
}
