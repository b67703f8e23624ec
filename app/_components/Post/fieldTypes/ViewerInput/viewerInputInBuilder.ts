/*
 * Describes viewer_input to the form builder: default-option settings, no search rules, no sample,
 * and a note on its name.
 */
import type { FieldInBuilder } from '../FieldInBuilder'

export const viewerInputInBuilder: FieldInBuilder = {
  label: { id: 'special_viewer_input' },
  settings: 'DefaultOption',
  defaultSearchRule: 'none',
  searchRules: [],
  sample: null,
  labels: [],
  ownNameNote: {
    id: 'answer_field_name_note',
    defaultText: 'Under this name readers’ answers won’t show. They are only kept for “viewer_input”.',
  },
}
