/*
 * Describes the rich-text field to the form builder. The preview spreads `sample` over the field's
 * props, so its `savedValue` wins over one passed in and the field is seen with filler text.
 */
import type { FieldInBuilder } from '../FieldInBuilder'

const placeHolderParagraph =
  'Lorem ipsum dolor sit amet, consectetur adipiscing elit, sed do eiusmod tempor incididunt ut labore et dolore magna aliqua. Ut enim ad minim veniam, quis nostrud exercitation ullamco laboris nisi ut aliquip ex ea commodo consequat. Duis aute irure dolor in reprehenderit in voluptate velit esse cillum dolore eu fugiat nulla pariatur. Excepteur sint occaecat cupidatat non proident, sunt in culpa qui officia deserunt mollit anim id est laborum.'

export const textareaInBuilder: FieldInBuilder = {
  label: { id: 'rich_text_area' },
  settings: null,
  defaultSearchRule: 'none',
  searchRules: [],
  sample: { savedValue: placeHolderParagraph },
}
