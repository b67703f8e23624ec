import { faCaretDown } from '@fortawesome/free-solid-svg-icons/faCaretDown'
import { GlyphDrawing } from 'kits/icons/glyphs/GlyphDrawing'
import { glyphOf } from 'kits/icons/glyphs/IconDefinition'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import type { MenuButtonProps } from '~/_components/Buttons'
import { WidgetButton } from './StyledContainer'

const caret = glyphOf(faCaretDown)
/** As wide for the first number as for the one that the server sends. */
const Count = styled('span')({ minWidth: '2ch', textAlign: 'center' })

interface CountButtonProps extends MenuButtonProps {
  count: ReactNode
  /** What is counted. */
  label: string
  icon?: ReactNode
}

/** A number that opens the list of those who are counted. */
export const CountButton = ({ count, label, icon, active, onClick }: CountButtonProps) => (
  <WidgetButton
    type="button"
    title={label}
    aria-label={`${label} ${count}`}
    aria-haspopup="dialog"
    aria-expanded={active}
    onClick={onClick}
  >
    {icon}
    <Count>{count}</Count>
    <GlyphDrawing glyph={caret} height="0.75rem" />
  </WidgetButton>
)
