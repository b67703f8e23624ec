import type { OpenMenuProps } from '~/_components/Buttons'
import { ActionMenu } from '~/_components/Menus/ActionMenu'
import { useSchedulePostMenuAction } from './useSchedulePostMenuAction'

function usePublishMenuItems() {
  const { schedulePost } = useSchedulePostMenuAction()
  return { schedulePost }
}

/** What can be done with a finished draft instead of publishing it now. */
export function PublishMenu(menu: OpenMenuProps) {
  const { schedulePost } = usePublishMenuItems()
  return <ActionMenu {...menu} items={[schedulePost]} />
}
