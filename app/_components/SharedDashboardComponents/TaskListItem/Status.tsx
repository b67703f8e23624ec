import { T7 } from 'kits/settings-theme/themeIndex'
import type { TaskListItemProps } from './TaskListItem'

export const Status = ({ content }: TaskListItemProps) => <T7>{content?.form?.done?.value}</T7>
