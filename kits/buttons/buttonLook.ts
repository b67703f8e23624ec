/*
 * Chooses the colours of a button from the theme and its flags, for `ButtonFrame` to apply by
 * state. The flags are tested from `quaternary` down to `secondary`, and the first match returns,
 * so their order settles which wins; without a flag the primary colour is used.
 */
import { darken } from '@mui/material/styles'
import type { Theme } from 'kits/settings-theme/themeIndex'

export interface ButtonFlags {
  secondary?: boolean
  tertiary?: boolean
  quaternary?: boolean
}

interface ButtonLook {
  text: string
  background: string
  hover: string
  pressed: string
  /**
   * Leaves out the shadow.
   */
  flat?: boolean
}

/** The colours of a button; of several flags the last look wins. */
export function buttonLook(
  { primary, primaryText, neutral, white }: Theme['color'],
  { secondary, tertiary, quaternary }: ButtonFlags,
): ButtonLook {
  if (quaternary) return { text: neutral[600], background: white, hover: neutral[50], pressed: neutral[100] }
  if (tertiary)
    return { text: neutral[600], background: 'transparent', hover: neutral[100], pressed: neutral[200], flat: true }
  if (secondary) return { text: white, background: neutral[600], hover: neutral[500], pressed: neutral[700] }
  // Takes a tenth off each channel, so 200 becomes 180; hover and press look alike here.
  const shaded = darken(primary, 0.1)
  return { text: primaryText, background: primary, hover: shaded, pressed: shaded }
}
