import type { SelectOption } from 'kits/form-controls/formControlsIndex'

/**
 * The option that a folder of the address means, as text; empty when the room has none. A folder within another has
 * both numbers as its value, "3-71", while links name the inner one alone.
 */
export function findFolder(options: Pick<SelectOption, 'value' | 'suboption'>[], folder: string) {
  const found =
    options.find(({ value }) => String(value) === folder) ??
    options.find(({ value, suboption }) => suboption && String(value).split('-').includes(folder, 1))
  return String(found?.value ?? '')
}
