/*
 * Describes the id field to the form builder: no search rules to choose from, no sample, and a
 * note about using another name.
 */
import type { FieldInBuilder } from '../FieldInBuilder'

export const altPostIdInBuilder: FieldInBuilder = {
  label: { id: 'alt_post_id' },
  settings: 'DefaultOption',
  defaultSearchRule: 'none',
  searchRules: [],
  sample: null,
  ownNameNote: {
    id: 'alt_post_id_name_note',
    defaultText: 'Under this name posts can’t be prerequisites of others. These are only found by “alt_post_id”.',
  },
}
