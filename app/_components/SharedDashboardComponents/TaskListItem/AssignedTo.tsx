/*
 * Tells at the end of a task's row who has the task, by a name or, where there are several, by
 * their number. A task without assignees gets nothing here.
 */
import { faUser } from '@fortawesome/free-solid-svg-icons/faUser'
import { faUsers } from '@fortawesome/free-solid-svg-icons/faUsers'
import { styled } from 'kits/settings-theme/themeIndex'
import { SmallIcon } from '~/_components/ListItems/Post/FooterSection/SmallIcon'
import type { TaskListItemProps } from './TaskListItem'

const Box = styled('span')({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'end',
  gap: '0.25rem',
  minWidth: 0,
})
/**
 * Without the zero minimum a long name would not shrink, and so would never be cut off with an
 * ellipsis.
 */
const Name = styled('span')({ minWidth: 0, overflow: 'hidden', textOverflow: 'ellipsis', whiteSpace: 'nowrap' })

interface Assignee {
  alias?: string
  /** That of a group, in place of the alias. */
  group_name?: string
}

/**
 * One `{ alias: 'ben' }` gives "ben" beside `faUser`; three entries give "3" beside `faUsers`.
 */
export function AssignedTo({ content }: Pick<TaskListItemProps, 'content'>) {
  const assignees: Assignee[] = content?.form?.assigned_to?.value || []
  const [first] = assignees
  if (!first) return null
  return (
    <Box>
      <SmallIcon icon={assignees.length > 1 || first.group_name ? faUsers : faUser} />
      <Name>{assignees.length > 1 ? assignees.length : (first.alias ?? first.group_name)}</Name>
    </Box>
  )
}
