import type { TaskListItemProps } from './TaskListItem'

interface Assignee {
  alias?: string
  /** That of a group, in place of the alias. */
  group_name?: string
}

export function AssignedTo({ content }: TaskListItemProps) {
  const assignees: Assignee[] = content?.form?.assigned_to?.value || []
  if (!assignees.length) return null
  return <span>{assignees.length > 1 ? assignees.length : (assignees[0]?.alias ?? assignees[0]?.group_name)}</span>
}
