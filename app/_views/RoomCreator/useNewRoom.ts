import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useCallback, useEffect, useRef, useState } from 'react'
import { emptyRoomForm, type RoomFormState, type RoomOptions } from '~/_components/Room/Form/RoomFormState'
import { type RoomForm, useRoomForm } from '~/_components/Room/Form/useRoomForm'
import { onAssignFolderIds } from '~/_components/Room/RoomHelper/onAssignFolderIds'
import {
  translateFoldersCopy,
  translateRoomInfoForState,
} from '~/_components/Room/RoomHelper/translateRoomInfoForState'
import { useRoomHelper } from '~/_components/Room/RoomHelper/useRoomHelper'
import type { RoomDetails } from '~/graphql/hooks/rooms/query/useRoom'
import type { RoomTemplate } from '~/graphql/hooks/rooms/query/useRoomTemplates'
import { getSearchUserEntity } from '~/graphql/hooks/search/searchHooksIndex'
import { useUser } from '~/graphql/hooks/user/query/useUser'

type FolderPattern = Parameters<typeof onAssignFolderIds>[0][number]

/** What the room starts from, and its further folders too. */
interface SelectedTemplate {
  name?: string | null
  folders?: (Omit<FolderPattern, 'form'> & { form: FolderPattern['form'] | null })[] | null
}

const makeFolders = ({ folders }: SelectedTemplate) =>
  onAssignFolderIds((folders ?? []).flatMap(({ name, form }) => (form ? { name, form } : [])))

/** What is stored as JSON keeps no names of the schema's types. */
const withoutTypenames = <Value>(value: Value): Value =>
  JSON.parse(JSON.stringify(value, (key, held) => (key === '__typename' ? undefined : held)))

/** All folders and options of a room become those of the template. */
export const applyTemplate = (template: RoomTemplate): Pick<RoomFormState, 'folders' | 'options'> => ({
  folders: makeFolders(template),
  options: withoutTypenames({ ...template.options, sortAlpha: template.options?.roomSort }) as RoomOptions,
})

/** A room that is still to be made, from a template or as a copy of `roomData`. */
export function useNewRoom({ roomData }: { roomData?: Partial<RoomDetails> }) {
  const { app_icon_url = '' } = useAppSettings()
  const { state, dispatch, set, heldBack, read, readToSave } = useRoomForm(() =>
    roomData ? translateRoomInfoForState({ room: roomData, isCopy: true }) : { ...emptyRoomForm, icon: app_icon_url },
  )
  const [selectedTemplate, setSelectedTemplate] = useState<SelectedTemplate>(() =>
    roomData ? { name: roomData.type ?? null, folders: translateFoldersCopy(roomData.folders) } : {},
  )
  const isTouched = useRef(false)

  // Whoever makes a room owns it first. Their record may come late, and anew when they have chosen others.
  const { data: user } = useUser()
  const hasFirstOwner = useRef(false)
  useEffect(() => {
    if (!user || hasFirstOwner.current) return
    hasFirstOwner.current = true
    dispatch({ type: 'setOwners', owners: [getSearchUserEntity(user), ...read().owners] })
  }, [user, dispatch, read])

  // Another mix of forms opens with other views; while it stays the same, so does what was chosen.
  const { formOptions, defaultPostList, defaultDashboard, defaultMobileView, ...viewOptions } = useRoomHelper(state)
  useEffect(() => {
    set({
      defaultPostListOption: defaultPostList,
      defaultDashboardOption: defaultDashboard,
      defaultMobileViewOption: defaultMobileView,
    })
  }, [set, defaultPostList, defaultDashboard, defaultMobileView])

  // the same one each time: fields are drawn anew for another
  const change: RoomForm['dispatch'] = useCallback(
    (action) => {
      isTouched.current = true
      dispatch(action)
    },
    [dispatch],
  )
  return {
    state,
    dispatch: change,
    heldBack,
    readToSave,
    /** Whether the member has entered anything. */
    isUnsaved() {
      read() // a field may hold back what was typed last
      return isTouched.current
    },
    formOptions,
    viewOptions,
    selectedTemplate,
    chooseTemplate(template: RoomTemplate) {
      isTouched.current = true
      setSelectedTemplate(template)
      if (!roomData) set(applyTemplate(template)) // a copy keeps what it was made for
    },
    /** Adds one like the template's first; returns its id. */
    addFolder() {
      const [folder] = [
        ...makeFolders(selectedTemplate),
        ...onAssignFolderIds(formOptions.slice(0, 1).map((form) => ({ form }))),
      ]
      if (folder) change({ type: 'updateFolders', update: (folders) => [...folders, folder] })
      return folder?.id
    },
  }
}
export type NewRoom = ReturnType<typeof useNewRoom>
