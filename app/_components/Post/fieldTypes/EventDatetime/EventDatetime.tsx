/*
 * Chooses between the view and the editor of an event field by the post's mode. The editor is
 * loaded on demand, with a placeholder whose height depends on whether the lockout section will be
 * there. ReadEvent adds the post's id for the view, and WrittenEvent adds what the editor needs to
 * know about the rest of the form.
 */
import { lazyPart } from 'kits/loaders/lazyPart'
import { FormLoader } from 'kits/loaders/loaderIndex'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { ModeTypes } from '~/_components/Post/PostContext/types'
import { FormFieldType } from '~/types/FormFieldType'
import type { FieldComponentProps } from '../FieldComponentProps'
import type { EventDatetimeAddEditModeProps } from './EventDatetimeAddEditMode'
import type { EventDatetimeValue } from './EventDatetimeValue'
import { EventDatetimeViewMode } from './EventDatetimeViewMode'

/** Fetched before an edit begins. */
export const EventDatetimeAddEditMode = lazyPart<EventDatetimeAddEditModeProps>(
  () => import('./EventDatetimeAddEditMode'),
  ({ isRSVPEvent }) => (
    <div style={{ minHeight: isRSVPEvent ? '35rem' : '26rem' }}>
      <FormLoader />
    </div>
  ),
)

/**
 * Shows nothing for a post without a saved event.
 */
function ReadEvent({ savedValue }: FieldComponentProps<EventDatetimeValue>) {
  const postId = usePostContextState(({ saved }) => saved?.id)
  return savedValue ? <EventDatetimeViewMode savedValue={savedValue} postId={postId} /> : null
}

function WrittenEvent(props: FieldComponentProps<EventDatetimeValue>) {
  const parts = usePostContextState(({ mode, form }) => {
    // Goes by the name of a field, not its type. Without a form both answers are false.
    const hasField = (name: string) => !!form?.fields?.some((field) => field.name === name)
    return {
      mode,
      showReminders: hasField(FormFieldType.eventDatetime),
      isRSVPEvent: hasField(FormFieldType.viewerInput),
    }
  })
  // The editor needs the mode too, as it offers repeats under stricter terms while a post is being
  // edited.
  return <EventDatetimeAddEditMode {...props} {...parts} />
}

/** When the event of a post takes place. */
export function EventDatetime(props: FieldComponentProps<EventDatetimeValue>) {
  const isRead = usePostContextState(({ mode }) => mode === ModeTypes.view)
  return isRead ? <ReadEvent {...props} /> : <WrittenEvent {...props} />
}
