import { Checkbox } from 'kits/form-controls/formControlsIndex'
import type { Language } from './languages'

interface LanguageCheckboxProps {
  language: Language
  /** Those that are chosen. */
  state: Language[]
  onSelect: (language: Language, wasSelected: boolean) => void
}

export function LanguageCheckbox({ language, state, onSelect }: LanguageCheckboxProps) {
  const isSelected = state.some(({ value }) => value === language.value)
  return (
    <Checkbox inlineLabel label={language.label} checked={isSelected} onChange={() => onSelect(language, isSelected)} />
  )
}
