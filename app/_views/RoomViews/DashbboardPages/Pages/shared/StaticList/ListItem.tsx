/*
 * Draws a row as a button that hands its whole option back when pressed, so the caller decides
 * what opening it means.
 */
import { formatDisplayText } from 'kits/content/formatDisplayText'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { rowLook } from './rowLook'
import type { StaticOption } from './StaticOption'

const Row = styled('button')(({ theme }) => ({
  ...rowLook(theme),
  border: 0,
  background: 'none',
  textAlign: 'left',
  cursor: 'pointer',
  transition: 'background-color 150ms',
  '@media (hover: hover)': { '&:hover': { background: theme.color.neutral[100] } },
  '&:active': { background: theme.color.neutral[200] },
  '&:focus-visible': { outlineOffset: -2 },
}))
/**
 * Hiding the overflow also lets this flex item shrink below the width of its text, so a long name
 * is cut with an ellipsis and the count stays in the row.
 */
const Name = styled(T6)({ overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' })

interface ListItemProps<Option> {
  option: Option
  onClick: (option: Option) => void
}

/** A count that leads to what it counts. */
export const ListItem = <Option extends StaticOption>({ option, onClick }: ListItemProps<Option>) => (
  <Row type="button" onClick={() => onClick(option)}>
    <Name>{formatDisplayText(option.name ?? option.label)}</Name>
    <T6>{option.count}</T6>
  </Row>
)
