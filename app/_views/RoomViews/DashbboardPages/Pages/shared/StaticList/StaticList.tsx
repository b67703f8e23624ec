/*
 * Frames a list of options and picks for each row between a button and plain text. A button needs
 * a handler, an `href` on the option and a type that is not merely counted. The `href` is only
 * tested here; the press passes the option to `onClick`.
 */
import { styled } from 'kits/settings-theme/themeIndex'
import { AssigneeType } from './AssigneeType'
import { FixedListItem } from './FixedListItem'
import { ListItem } from './ListItem'
import type { StaticOption } from './StaticOption'

const Frame = styled('ul')(({ theme }) => {
  const line = `0.125rem solid ${theme.color.neutral[200]}`
  return {
    margin: 0,
    padding: 0,
    overflow: 'hidden',
    border: line,
    borderRadius: '0.375rem',
    listStyle: 'none',
    '&:empty': { minHeight: '2.5rem' }, // else the frame looks like a mere line
    '& > li:not(:last-child)': { borderBottom: line },
  }
})

interface StaticListProps<Option> {
  options: readonly Option[]
  /** Gets the whole option. */
  onClick?: (option: Option) => void
  /** What is assigned or closed is only counted. */
  type?: AssigneeType
}

/** Names with their counts. */
export function StaticList<Option extends StaticOption>({ options, onClick, type }: StaticListProps<Option>) {
  // False for `open` and for no type at all, so handler and `href` decide then.
  const isFixed = type === AssigneeType.assigned || type === AssigneeType.closed
  return (
    <Frame>
      {options.map((option) => (
        <li key={option.id}>
          {onClick && option.href && !isFixed ? (
            <ListItem option={option} onClick={onClick} />
          ) : (
            <FixedListItem option={option} />
          )}
        </li>
      ))}
    </Frame>
  )
}
