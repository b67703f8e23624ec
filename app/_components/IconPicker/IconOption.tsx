import { GlyphDrawing } from 'kits/icons/glyphs/GlyphDrawing'
import { useGlyph } from 'kits/icons/glyphs/useGlyph'
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import type { ComponentPropsWithRef } from 'react'
import { wordsOf } from './iconNames'

const Cell = styled('div')(({ theme: { color } }) => ({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  color: color.white,
  textAlign: 'center',
  cursor: 'pointer',
  '& > div': {
    display: 'flex',
    flex: 'none',
    alignItems: 'center',
    justifyContent: 'center',
    width: '6rem',
    height: '6rem',
    borderRadius: '50%',
    transition: 'background-color 150ms',
  },
  '&[aria-selected=true] > div': { background: color.neutral[700] },
  '@media (hover: hover)': { '&:hover > div': { background: color.neutral[700] } },
}))
const Name = styled(T7)({
  display: '-webkit-box',
  maxWidth: '6.5rem',
  overflow: 'hidden',
  overflowWrap: 'anywhere',
  textOverflow: 'ellipsis',
  WebkitBoxOrient: 'vertical',
  WebkitLineClamp: 2,
})

interface IconOptionProps extends ComponentPropsWithRef<'div'> {
  iconKey: string
}

export function IconOption({ iconKey, ...cell }: IconOptionProps) {
  const glyph = useGlyph(`fa${iconKey}`)
  return (
    <Cell role="option" {...cell}>
      <div>{glyph && <GlyphDrawing glyph={glyph} type="regular" height="3.5rem" />}</div>
      <Name>{wordsOf(iconKey)}</Name>
    </Cell>
  )
}
