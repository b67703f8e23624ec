import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { useEffect, useRef, useState } from 'react'
import type { RecordServices } from '~/_components/RecordForm/createRecordForm'
import { emptyRoomForm, type RoomFormState, type RoomOptions } from '~/_components/Room/Form/RoomFormState'
import { useRoomForm } from '~/_components/Room/Form/useRoomForm'
import { onAssignFolderIds } from '~/_components/Room/RoomHelper/onAssignFolderIds'
import {
  translateFoldersCopy,
  translateRoomInfoForState,
} from '~/_components/Room/RoomHelper/translateRoomInfoForState'
import { useRoomHelper } from '~/_components/Room/RoomHelper/useRoomHelper'
import { mergeById } from '~/_helpers/mergeById'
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

export interface NewRoomState extends RoomFormState {
  selectedTemplate: SelectedTemplate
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

interface NewRoomOptions extends Pick<RecordServices<NewRoomState>, 'save'> {
  /** The room to make a copy of. */
  roomData?: Partial<RoomDetails>
}

/** A room that is still to be made, from a template or as a copy. */
export function useNewRoom({ roomData, save }: NewRoomOptions) {
  const { app_icon_url = '' } = useAppSettings()
  const [empty] = useState<NewRoomState>(() =>
    roomData
      ? {
          ...translateRoomInfoForState({ room: roomData, isCopy: true }),
          selectedTemplate: { name: roomData.type ?? null, folders: translateFoldersCopy(roomData.folders) },
        }
      : { ...emptyRoomForm, icon: app_icon_url, selectedTemplate: {} },
  )
  const { form, state, dispatch } = useRoomForm({
    name: `new room ${roomData?.id ?? ''}`,
    empty,
    read: undefined,
    save,
  })
  const { selectedTemplate } = state

  // Whoever makes a room owns it first. Their record may come late, and anew when they have chosen others.
  const { data: user } = useUser()
  const hasFirstOwner = useRef(false)
  useEffect(() => {
    if (!user || hasFirstOwner.current) return
    hasFirstOwner.current = true
    form.preset(({ owners }) => ({ owners: mergeById([getSearchUserEntity(user)], owners) }))
  }, [user, form])

  // Another mix of forms opens with other views; while it stays the same, so does what was chosen.
  const { formOptions, formsFailure, defaultPostList, defaultDashboard, defaultMobileView, ...viewOptions } =
    useRoomHelper(state)
  useEffect(() => {
    form.preset(() => ({
      defaultPostListOption: defaultPostList,
      defaultDashboardOption: defaultDashboard,
      defaultMobileViewOption: defaultMobileView,
    }))
  }, [form, defaultPostList, defaultDashboard, defaultMobileView])

  return {
    form,
    state,
    dispatch,
    formOptions,
    formsFailure,
    viewOptions,
    selectedTemplate,
    chooseTemplate: (template: RoomTemplate) =>
      // a copy keeps what it was made for
      form.change(() => ({ selectedTemplate: template, ...(!roomData && applyTemplate(template)) })),
    /** Adds one like the template's first; returns its id. */
    addFolder() {
      const [folder] = [
        ...makeFolders(selectedTemplate),
        ...onAssignFolderIds(formOptions.slice(0, 1).map((form) => ({ form }))),
      ]
      if (folder) dispatch({ type: 'updateFolders', update: (folders) => [...folders, folder] })
      return folder?.id
    },
  }
}
export type NewRoom = ReturnType<typeof useNewRoom>
