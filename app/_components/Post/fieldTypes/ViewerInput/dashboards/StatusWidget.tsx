/*
 * Joins a button that shows a count with the menu that lists the members behind it. ButtonWithMenu
 * gets one set of props for both, so the two ask about the same post and the same filter. The menu
 * also gets the footer that fits the answer.
 */
import { ButtonWithMenu } from '~/_components/Buttons/ButtonWithMenu'
import type { ResponseFilter } from '~/graphql/hooks/posts/postsHooksIndex'
import type { ViewerInputOption } from '../ViewerInputOptions'
import { AttendingEventStatusWidgetFooter } from './AttendingEventStatusWidgetFooter'
import { NoResponseStatusWidgetFooter } from './NoResponseStatusWidgetFooter'
import { ViewerInputListMenu } from './ViewerInputListMenu'
import { WidgetButton } from './WidgetButton'

interface StatusWidgetProps {
  postId: number
  option: ViewerInputOption
  renotifyOption: ResponseFilter
}

/**
 * The reminder is checked first, so it would win if renotifyOption were "Attending". An answer
 * that matches neither has no footer, and its list is just for reading.
 */
function getFooter({ postId, option, renotifyOption }: StatusWidgetProps) {
  if (option.value === renotifyOption) return <NoResponseStatusWidgetFooter {...{ postId, renotifyOption }} />
  if (option.value === 'Attending') return <AttendingEventStatusWidgetFooter postId={postId} />
}

/** One of the answers: how many gave it, and on a press who they are. */
export function StatusWidget(props: StatusWidgetProps) {
  const { postId, option } = props
  // The value of the option doubles as the filter of the queries, which is why the added
  // "no_response" option works like a real answer.
  const given = {
    postId,
    headerText: option.label,
    responseFilter: option.value,
    footerComponent: getFooter(props),
  }
  return <ButtonWithMenu ButtonElement={WidgetButton} MenuElement={ViewerInputListMenu} given={given} />
}
