import { blueGrey, brown, deepPurple, grey } from '@mui/material/colors'
import type { SelectOption } from 'kits/form-controls/formControlsIndex'
import { defaultNeutralPalette, type NeutralPalette } from 'kits/settings-theme/themeIndex'

/** The palettes offered by name. */
const includedColors = { blueGrey, brown, deepPurple, grey }

export const OPTIONS: SelectOption[] = [
  { value: 'default', label: '--default--' },
  ...Object.keys(includedColors).map((name) => ({ value: name, label: name })),
  { value: 'custom', label: 'Custom' },
]

/** The shades of a palette; those who pick their own begin with the default ones. */
export function getHueNeutralPalette(name: string): NeutralPalette {
  const hue = includedColors[name as keyof typeof includedColors]
  if (!hue) return defaultNeutralPalette
  return {
    50: hue[50],
    100: hue[100],
    200: hue[200],
    300: hue[300],
    400: hue[500],
    500: hue[600],
    600: hue[800],
    700: hue[900],
  }
}

/** The name of the palette that has exactly these shades. */
export function getSelectedColorFromNeutralPalette(palette: NeutralPalette) {
  const text = JSON.stringify(palette)
  const names = [...Object.keys(includedColors), 'default']
  return names.find((name) => JSON.stringify(getHueNeutralPalette(name)) === text) ?? 'custom'
}
