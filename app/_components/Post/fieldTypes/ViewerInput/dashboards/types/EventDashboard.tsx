/*
 * The shared dashboard with the settings for events: no progress, a count of those who haven't
 * answered, and a dialog with check-in. Below the counts it says when attendees are reminded,
 * taken from the saved post.
 */
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import type { DashboardProps, Management } from '../DashboardSettings'
import { remindersText } from '../remindersText'
import { ViewerInputDefaultDashboard } from '../ViewerInputDefaultDashboard'

const management: Management = {
  title: 'Manage attendees',
  placeholder: 'Find an attendee',
  addCheckIn: true,
  checkInReverseStatus: 'Attending',
  addDisabledFilter: true,
}

const Line = styled(T7)(({ theme }) => ({ color: theme.color.neutral[500] }))

export function EventDashboard(props: DashboardProps) {
  // Each step of the path may be missing; remindersText takes undefined as no reminders, and the
  // panel then has no such line.
  const reminders = remindersText(
    usePostContextState(({ saved }) => saved?.content?.form?.event_datetime?.value?.reminders),
  )
  return (
    <ViewerInputDefaultDashboard
      {...props}
      title="Admin Event Panel"
      hideProgress
      management={management}
      addNoResponseOption
      footerComponent={reminders && <Line>{reminders}</Line>}
    />
  )
}
