/*
 * Shows the open room's settings as one form that is changed in place. useRoomEditing supplies the
 * form and its saving, useRoomHelper derives form options and views from the folders being edited,
 * and the sections work on the same context, so they see each other's unsaved changes. Save and
 * cancel are handed to useEditingBar instead of being drawn here. The room editor's context holds
 * the current view, so ending the edit means setting it back to reading.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { SavingToast } from 'kits/toasts/toastIndex'
import { useEffect, useMemo, useState } from 'react'
import { ReadFailure } from '~/_components/ReadFailure/ReadFailure'
import { RecordFields } from '~/_components/RecordForm/RecordFields'
import { AutoArchive, Details, Folder, PostListDashboard, RoomOptionCheckboxes } from '~/_components/Room/Components'
import { isWithinRoom } from '~/_components/Room/OpenRoom/isWithinRoom'
import { RoomEditorSection, useRoomEditorContext, ViewTypes } from '~/_components/Room/OpenRoom/RoomEditorContext'
import { useRoomPostListContext } from '~/_components/Room/OpenRoom/RoomPostListContext'
import { onAssignFolderIds } from '~/_components/Room/RoomHelper/onAssignFolderIds'
import { useRoomHelper } from '~/_components/Room/RoomHelper/useRoomHelper'
import { useScrollContext } from '~/_components/ScrollAdjustableTabHeader'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { leadTo } from '~/_helpers/leadTo'
import { Translate } from '~/_translate/Translate'
import type { RoomDetails } from '~/graphql/hooks/rooms/query/useRoom'
import { SectionInnerContainer } from './SectionInnerContainer'
import { useEditingBar } from './useEditingBar'
import { useRoomEditing } from './useRoomEditing'

const Sections = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: '1.5rem',
  padding: '1rem 0.5rem 5rem',
})

/**
 * Kept outside the component so that each render passes the same object.
 */
const title = { id: 'room_settings' }

function SettingsForm({ room }: { room: RoomDetails }) {
  const { setCurrentView, scrollToSection } = useRoomEditorContext()
  const { scrollToTop } = useScrollContext()
  const endEditing = () => {
    scrollToTop() // what comes instead is shorter, and the button that ends it goes
    setCurrentView(ViewTypes.view)
  }
  // endEditing is handed over here for the hook to call, while cancel below calls it directly.
  const { form, context, save, isSaving, sentStep, isSavable } = useRoomEditing(room, endEditing)
  // Gives up the save before the view changes, while this form is still the one on the screen.
  const cancel = () => {
    form.giveUpSave()
    endEditing()
  }
  // Both callbacks are made anew in each render, so they act on its form and save. sentStep is
  // reduced to a boolean here; its text is shown by the toast below.
  useEditingBar({ isSavable, isSaving, isSent: !!sentStep, onSave: () => void save(), onCancel: cancel })
  const { isAppAdmin } = useGetMyUserAdminLevel()

  const { state, dispatch } = context
  const { folders } = state
  // Takes the folders from the form's state and not from the room, so a folder just added or
  // removed counts before it is saved.
  const { formOptions, formsFailure, ...views } = useRoomHelper({ folders })
  // Undefined while there are no form options. The add button is disabled for that time, and the
  // assertion in addFolder relies on it.
  const [firstForm] = formOptions
  const [addedId, setAddedId] = useState<string | number>()
  // Puts the new folder first, right below the button. For folders A and B the list becomes new,
  // A, B. The update function works on the folders it is given, so it doesn't depend on those of
  // this render.
  const addFolder = () => {
    const added = onAssignFolderIds([{ form: firstForm! }])
    // Remembered so that the new folder alone is drawn without preventScroll.
    setAddedId(added[0]!.id)
    dispatch({ type: 'updateFolders', update: (folders) => [...added, ...folders] })
  }

  useEffect(() => {
    const section = scrollToSection && document.getElementById(scrollToSection)
    if (section) leadTo(section)
    else scrollToTop()
  }, [scrollToSection, scrollToTop])
  // Keeps the same element until sentStep changes, so other renders don't hand the toast a new
  // message. Without a step there is no text and no toast.
  const savingText = useMemo(() => sentStep && <Translate id={sentStep} />, [sentStep])

  // Going to another place within the same room doesn't count as leaving the form. A path outside
  // the room does, and so does a call without a target.
  return (
    <Sections>
      <RecordFields form={form} title={title} isLeaving={(next) => !next || !isWithinRoom(room.id, next.pathname)}>
        {savingText && <SavingToast message={savingText} />}
        <SectionInnerContainer labelId="details">
          <Details context={context} fullWidth />
        </SectionInnerContainer>
        <SectionInnerContainer labelId="settings">
          <RoomOptionCheckboxes context={context} isAdminOptionsVisible={isAppAdmin} />
        </SectionInnerContainer>
        <SectionInnerContainer labelId="auto_archive">
          <AutoArchive context={context} />
        </SectionInnerContainer>
        <SectionInnerContainer labelId="default_post_list_and_dashboard" id={RoomEditorSection.pages}>
          <PostListDashboard context={{ ...context, ...views }} />
        </SectionInnerContainer>
        <SectionInnerContainer labelId="add_or_remove_folders" id={RoomEditorSection.folders}>
          <Button tertiary withBorder text={<Translate id="add_folder" />} disabled={!firstForm} onClick={addFolder} />
          <ReadFailure {...formsFailure} />
          {folders.map((folder) => (
            <Folder
              key={folder.id}
              folder={folder}
              preventScroll={folder.id !== addedId}
              context={{ ...context, formOptions }}
            />
          ))}
        </SectionInnerContainer>
      </RecordFields>
    </Sections>
  )
}

/** The settings of the open room, to be changed in place. */
export function EditSettingsView() {
  // Nothing is drawn until the room has an id. The key then ties the form to that id: another room
  // mounts a fresh form, so unsaved state and addedId aren't carried over to it.
  const { room } = useRoomPostListContext()
  return room.id === undefined ? null : <SettingsForm key={room.id} room={room as RoomDetails} />
}
export { EditSettingsView as default }
