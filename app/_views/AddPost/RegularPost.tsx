import { ErrorBoundary } from 'kits/error-boundary/ErrorBoundary'
import { styled, T4 } from 'kits/settings-theme/themeIndex'
import { usePostContextState } from '~/_components/Post/PostContext/PostContext'
import { PostFormFields } from '~/_components/Post/PostFormFields'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { FolderAutoComplete } from './FolderAutoComplete'
import { PostColumn } from './PostColumn'
import { PublishButton } from './PublishButton'
import { RoomAutoComplete } from './RoomAutoComplete'

const Invitation = styled(T4)({ margin: 0, textAlign: 'center' })

/** A post for a room: its place first, and then the fields of the form that this place asks for. */
export function RegularPost() {
  const { roomId, formId, filterEventRooms } = usePostContextState(({ state, saved, preFilledPost }) => ({
    roomId: state.roomId,
    // a draft has its words, also where its place is gone, or can't be read
    formId: state.formId ?? saved?.form?.id,
    filterEventRooms: preFilledPost?.filterEventRooms ?? false,
  }))
  const folderLabel = useTranslate({ id: 'folder' })
  return (
    <ErrorBoundary>
      <PostColumn>
        {filterEventRooms && !roomId && (
          <Invitation as="h2">
            <Translate id="create_event_post_message" />
          </Invitation>
        )}
        <RoomAutoComplete filterEventRooms={filterEventRooms} />
        {roomId && <FolderAutoComplete label={folderLabel} filterEventRooms={filterEventRooms} />}
        {formId && (
          <>
            <PostFormFields formId={formId} roomId={roomId ?? undefined} />
            <PublishButton />
          </>
        )}
      </PostColumn>
    </ErrorBoundary>
  )
}
