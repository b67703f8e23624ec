import { styled, T6 } from 'kits/settings-theme/themeIndex'

/** Of two lines at most, since all rows are as high. */
export const RowName = styled(T6)({
  display: '-webkit-box',
  overflow: 'hidden',
  WebkitBoxOrient: 'vertical',
  WebkitLineClamp: 2,
  overflowWrap: 'anywhere',
})
