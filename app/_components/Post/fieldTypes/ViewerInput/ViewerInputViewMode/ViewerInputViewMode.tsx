/*
 * Picks the view by the type of the saved post: events have their own, while other types, and a
 * post without a saved state, get the default one with the same props.
 */
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { EventsViewerInputViewMode } from './EventsViewerInputViewMode'
import { type AnswerProps, ViewerInputDefaultViewMode } from './ViewerInputDefaultViewMode'

export function ViewerInputViewMode(props: AnswerProps) {
  const isEvent = usePostContextState(({ saved }) => saved?.type === 'event')
  return isEvent ? <EventsViewerInputViewMode {...props} /> : <ViewerInputDefaultViewMode {...props} />
}
