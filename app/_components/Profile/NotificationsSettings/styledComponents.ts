import { styled, T6 } from 'kits/settings-theme/themeIndex'

/** A cell of the table of notices; a switch stands at its right end. */
export const StyledCell = styled(T6)(({ theme }) => ({
  display: 'table-cell',
  position: 'relative',
  height: '2.5rem',
  padding: 0,
  verticalAlign: 'middle',
  borderBottom: `2px solid ${theme.color.neutral[200]}`,
  textAlign: 'left',
  '&.right': { textAlign: 'right' },
  '&.center': { textAlign: 'center' },
}))
