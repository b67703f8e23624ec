/*
 * Draws MUI's checkbox as a square that gets a mark when checked. The colour is set once on the
 * control and flows down: the square's border takes it, and the mark either inherits it or mixes
 * its own from the theme. The remaining props are split between MUI's outer element and the native
 * input inside.
 */
import { faCheck } from '@fortawesome/free-solid-svg-icons/faCheck'
import Checkbox, { type CheckboxProps } from '@mui/material/Checkbox'
import { GlyphDrawing } from 'kits/icons/glyphs/GlyphDrawing'
import { glyphOf } from 'kits/icons/glyphs/IconDefinition'
import { styled } from 'kits/settings-theme/themeIndex'
import { ControlPlace } from './ControlPlace'
import { useBoxProps } from './useBoxProps'

/**
 * The border names no colour, so it follows the text colour that Control sets.
 */
const Square = styled('span')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  boxSizing: 'border-box',
  width: '1.125rem',
  height: '1.125rem',
  border: '2px solid',
  borderRadius: 4,
})
const Mark = styled('span', { shouldForwardProp: (name) => name !== 'secondary' })<{ secondary?: boolean }>(
  ({ theme: { color }, secondary }) => ({
    display: 'flex',
    // the text's colour keeps the mark visible where the tenant's own is close to the page's
    color: secondary ? 'inherit' : `color-mix(in srgb, ${color.primary}, ${color.neutral[600]})`,
  }),
)
/**
 * The checked and disabled states are named along with the plain one, or MUI's own colours for
 * them would win. `secondary` is held back because MUI would pass it on to the DOM.
 */
const Control = styled(Checkbox, { shouldForwardProp: (name) => name !== 'secondary' })<{ secondary?: boolean }>(
  ({ theme: { color }, secondary }) => ({
    width: '100%',
    height: '100%',
    borderRadius: 6,
    '&, &.Mui-checked, &.Mui-disabled': { color: secondary ? color.primaryText : color.neutral[600] },
    '&:hover': { background: 'none' },
    '&.Mui-disabled': { opacity: 0.5 },
  }),
)

export interface CheckControlProps extends Omit<CheckboxProps, 'size' | 'color' | 'slots' | 'slotProps'> {
  /** Stands on the primary colour. */
  secondary?: boolean
}

/** A check mark in a square, at the right end of the nearest positioned container. */
export function CheckControl({ secondary, ...rest }: CheckControlProps) {
  // The aria part has to reach the native input, the element that has the checkbox role and the
  // focus; on the frame it would describe a mere wrapper.
  const { frame, aria } = useBoxProps(rest)
  return (
    <ControlPlace>
      <Control
        {...frame}
        secondary={secondary}
        disableRipple
        icon={<Square />}
        checkedIcon={
          <Square>
            <Mark secondary={secondary}>
              <GlyphDrawing glyph={glyphOf(faCheck)} height="0.75rem" />
            </Mark>
          </Square>
        }
        slotProps={{ input: aria }}
      />
    </ControlPlace>
  )
}
