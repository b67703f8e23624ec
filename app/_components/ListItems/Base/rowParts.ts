import { styled, T4, T6 } from 'kits/settings-theme/themeIndex'

/** Holds the picture at the left of a row. */
export const CoverBox = styled('div')(({ theme: { color } }) => ({
  flex: 'none',
  width: '4rem',
  height: '4rem',
  borderRadius: '0.375rem',
  background: color.neutral[50],
  color: color.neutral[600],
}))

/** Takes the room beside the picture. */
export const Texts = styled('div')({
  display: 'flex',
  flex: 1,
  flexDirection: 'column',
  justifyContent: 'center',
  minWidth: 0,
})

/** One line, cut with an ellipsis. */
export const Line = styled(T6)({
  flex: 1,
  minWidth: 0,
  overflow: 'hidden',
  textOverflow: 'ellipsis',
  whiteSpace: 'nowrap',
})

/** At most three lines, and no last one with a lone word. */
export const Title = styled(T4)({
  display: '-webkit-box',
  overflow: 'hidden',
  overflowWrap: 'anywhere',
  WebkitBoxOrient: 'vertical',
  WebkitLineClamp: 3,
  textWrap: 'pretty',
})
