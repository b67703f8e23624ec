import { ColorPicker } from 'kits/form-controls/formControlsIndex'
import type { ReactNode } from 'react'
import { toHex } from '../brandingValues'

interface CustomColorPickerProps {
  label?: ReactNode
  id?: string
  'aria-label'?: string
  /** Older themes hold some of three digits. */
  value: string
  /** Gets "#" and six digits. */
  onChange: (color: string) => void
}

export const CustomColorPicker = ({ value, onChange, ...names }: CustomColorPickerProps) => (
  <ColorPicker {...names} value={toHex(value) ?? value} onChange={({ hex }) => onChange(`#${hex}`)} />
)
