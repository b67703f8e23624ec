/*
 * Draws the right end of the picker's field: a spinner while loading, followed by the buttons that
 * the UI kit hands over.
 */
import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { GlyphDrawing } from 'kits/icons/glyphs/GlyphDrawing'
import { glyphOf } from 'kits/icons/glyphs/IconDefinition'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'

/**
 * Stands beside the scrolling field in the same relative frame, so the buttons stay on the first
 * line when tags wrap or scroll. The kit positions its own adornment absolutely; that is undone
 * here so that the spinner and the buttons share one flex row.
 */
const End = styled('div')(({ theme }) => ({
  position: 'absolute',
  top: 0,
  right: '0.25rem',
  display: 'flex',
  alignItems: 'center',
  height: '2.5rem',
  color: theme.color.neutral[500],
  '.MuiAutocomplete-endAdornment': { position: 'static', transform: 'none', display: 'flex' },
  '.MuiIconButton-root': { width: '1.75rem', height: '2rem', margin: 0, padding: 0, borderRadius: 6, color: 'inherit' },
  '.MuiIconButton-root.Mui-disabled': { color: 'inherit' },
}))

interface AutoCompleteLoaderProps {
  loading?: boolean
  /** The UI kit's; it brings the buttons that clear the field and open the list. */
  InputProps: { endAdornment?: ReactNode }
}

/** The end of the field. */
export const AutoCompleteLoader = ({ loading, InputProps }: AutoCompleteLoaderProps) => (
  <End>
    {loading && <GlyphDrawing glyph={glyphOf(faCircleNotch)} height="0.875rem" spin />}
    {InputProps.endAdornment}
  </End>
)
