/*
 * Renders the notification part of a post's editor. It shows nothing while the post is read, a
 * plain hint for edits outside a short list of form types, and otherwise the choice together with
 * a sentence on who is told. Mode, form type and saved room come from the post's store, the
 * current room from useNotifiedRoom, and the sentence from the section's context.
 */
import { styled, T5, T7 } from 'kits/settings-theme/themeIndex'
import { ShowHideWrapper } from '~/_components/ShowHide/ShowHideWrapper'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { usePostContextState } from '../PostContext/PostContext'
import { ModeTypes } from '../PostContext/types'
import { DoNotNotify } from './DoNotNotify'
import { useNotificationsSectionContext } from './NotificationsSectionContext'
import { NotifyOptions } from './NotifyOptions'
import { useNotifiedRoom } from './useNotifiedRoom'

/** Of other posts the server doesn't tell again when they are edited. */
const FORM_TYPES_ALLOWED_TO_NOTIFY_ON_POST_EDIT = ['task', 'help_desk', 'event']

const Box = styled('div')(({ theme: { color } }) => ({
  display: 'flex',
  flexDirection: 'column',
  gap: '0.5rem',
  marginTop: '0.25rem',
  padding: '0.5rem',
  border: `2px solid ${color.neutral[200]}`,
  borderRadius: 6,
  color: color.neutral[600],
}))
const Hint = styled(T7)({ fontWeight: 600 })

/** Whom a post in a room is going to notify, and what the member can choose there. */
export function NotificationsSection({ roomId }: { roomId?: number }) {
  const { mode, formType, savedRoomName } = usePostContextState(({ mode, saved }) => ({
    mode,
    formType: saved?.form?.type,
    savedRoomName: saved?.room?.name,
  }))
  // The assertion only holds below the section's provider. Elsewhere the context is null and this
  // line throws, even in view mode, as it runs before the early return.
  const { whoWillBeNotifiedLanguage } = useNotificationsSectionContext()!
  const { room, info } = useNotifiedRoom()
  // A null visibility in the room's postCreationInfo overrides the default that useNotifiedRoom
  // sets, so a fallback is still needed here.
  const visibility = useTranslate({ id: info.visibility ?? 'private', defaultText: info.visibility ?? '' })

  // Stays below the hooks: React needs the same hooks in the same order when the mode changes.
  if (mode === ModeTypes.view) return null
  const isAdd = mode === ModeTypes.add
  // An edited 'task' passes on to the options; an edited post without a form type is looked up as
  // '', isn't in the list, and ends here.
  if (!isAdd && !(mode === ModeTypes.edit && FORM_TYPES_ALLOWED_TO_NOTIFY_ON_POST_EDIT.includes(formType ?? '')))
    return (
      <Box>
        <Hint>
          <Translate id="post_edit_no_notifications_blurb" />
        </Hint>
      </Box>
    )
  // A new post without a roomId has no room to describe, so the visibility sentence is left out.
  return (
    <ShowHideWrapper id="post-notification-options">
      <T5 as="h3">
        <Translate id="notifications" />
      </T5>
      <Box>
        {isAdd && !info.isRequestRoom ? <NotifyOptions roomId={roomId} /> : <DoNotNotify />}
        {(!isAdd || roomId) && (
          <Hint>
            <Translate
              id="smart_room_visibility"
              extraProps={{ roomName: room.name || savedRoomName || '', visibility }}
            />{' '}
            {whoWillBeNotifiedLanguage}
          </Hint>
        )}
      </Box>
    </ShowHideWrapper>
  )
}
