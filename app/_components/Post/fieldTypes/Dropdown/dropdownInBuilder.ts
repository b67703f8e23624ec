/*
 * Sets up drop-down fields for the form builder, with four search rules and a sample choice.
 */
import type { FieldInBuilder } from '../FieldInBuilder'

export const dropdownInBuilder: FieldInBuilder = {
  label: { id: 'dropdown' },
  settings: 'DropdownOptionsSettings',
  defaultSearchRule: 'dropdown',
  searchRules: ['dropdown', 'radio', 'checkbox', 'none'],
  sample: { name: 'Name', savedValue: 'Dropdown Value' },
  hasChoices: true,
}
