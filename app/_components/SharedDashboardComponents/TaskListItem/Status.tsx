/*
 * Shows the text of a task's `done` field as a badge.
 */
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import type { TaskListItemProps } from './TaskListItem'

const Badge = styled(T7)(({ theme: { color } }) => ({
  width: 'fit-content',
  padding: '0.125rem 0.5rem',
  borderRadius: '1rem',
  background: color.neutral[100],
  color: color.neutral[600],
  '&:empty': { display: 'none' },
}))

/**
 * Without a value the badge has no child, and `:empty` hides it, padding and all.
 */
export const Status = ({ content }: Pick<TaskListItemProps, 'content'>) => <Badge>{content?.form?.done?.value}</Badge>
