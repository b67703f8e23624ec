/*
 * Writes prerequisites as one text of their `alt_post_id`s, so "a" and "b" become "a,b".
 */
import type { FieldDefinition } from '../FieldDefinition'
import type { SavedPrerequisite } from './prerequisiteForm'

export const prerequisitesDefinition: FieldDefinition<string, SavedPrerequisite[]> = {
  holds: 'names',
  toWritten: (prerequisites) => prerequisites.map(({ alt_post_id }) => alt_post_id).join(','),
}
