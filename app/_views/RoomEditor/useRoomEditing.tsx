/*
 * Holds the edited settings of a room and saves them in steps: first the fields, then the banner,
 * the icon file and the drawn icon, each by its own request. After the fields and after each
 * upload, the form is told what is stored by now, so a save that fails halfway leaves only the
 * rest as unsaved. The next attempt sends the fields again but skips files that have arrived.
 */
import { useApolloClient } from '@apollo/client/react'
import { omit } from 'es-toolkit'
import { useStore } from 'kits/react-tools/useStore'
import { useState } from 'react'
import { useSaveRecord } from '~/_components/RecordForm/useSaveRecord'
import { emptyRoomForm, type RoomFormState } from '~/_components/Room/Form/RoomFormState'
import { useRoomForm } from '~/_components/Room/Form/useRoomForm'
import { translateRoomInfoForState } from '~/_components/Room/RoomHelper/translateRoomInfoForState'
import { Translate } from '~/_translate/Translate'
import { GET_ROOM_WITHOUT_MEMBERS } from '~/graphql/gql/src/rooms/query/getRoomWithoutMembers'
import type { RoomDetails } from '~/graphql/hooks/rooms/query/useRoom'
import {
  useEditRoom,
  useSetSvgRoomIcon,
  useUploadRoomBannerImage,
  useUploadRoomIconImage,
} from '~/graphql/hooks/rooms/roomsHooksIndex'
import { readAnew } from '~/graphql/polyfill/readAnew'

/**
 * Left out when the answer to the fields is settled, because pictures travel in requests of their
 * own.
 */
const pictures = ['icon', 'iconFile', 'svgIcon', 'banner', 'bannerFile'] as const

/** A folder that was just added has no name at all: its field says so at the press. */
const isSavable = ({ name, folders }: RoomFormState) =>
  !!name.trim() && folders.every((folder) => folder.name?.trim() !== '')

/** The settings of a room while they are changed. It is there for one room only: another one gets its own. */
export function useRoomEditing(room: RoomDetails, onSaved: () => void) {
  const roomId = room.id
  const client = useApolloClient()
  const { editRoom } = useEditRoom()
  const { upload: uploadBanner } = useUploadRoomBannerImage()
  const { upload: uploadIcon } = useUploadRoomIconImage()
  const { setSvgRoomIcon } = useSetSvgRoomIcon()
  /** The phrase that names what is being saved. */
  const [step, setStep] = useState('updating_room_settings')

  const { form, state, dispatch } = useRoomForm({
    name: `room ${roomId}`,
    empty: emptyRoomForm,
    held: translateRoomInfoForState({ room }),
    // Asks the server afresh, so that a save builds on the present room; without a room in the
    // answer it yields undefined.
    async read() {
      const { data } = await readAnew(client, { query: GET_ROOM_WITHOUT_MEMBERS, variables: { roomId } })
      return data?.getRoom && translateRoomInfoForState({ room: data.getRoom })
    },
    async save(room, { changes, settle }) {
      // Owners and members are split off here and not sent with the fields; the picture values
      // serve the later steps.
      const { icon, iconFile, svgIcon, banner, bannerFile, owners, members, ...values } = room
      // Set again at each start, since a failed attempt leaves the name of the step where it
      // stopped.
      setStep('updating_room_settings')
      // The fallback to an empty object matters: `in` throws on undefined when no option has
      // changed.
      const answer = await editRoom({
        ...values,
        roomId,
        hidePostsFromHomefeedChange: 'hidePostsFromHomefeed' in (changes.options ?? {}),
      })
      // Were the pictures settled here too, a picked file would count as stored before its upload.
      settle(omit(translateRoomInfoForState({ room: answer }), pictures))
      if (bannerFile) {
        setStep('updating_room_banner')
        await uploadBanner(roomId, bannerFile)
        // Clearing the file is what makes a repeated save pass over this upload.
        settle({ banner, bannerFile: null })
      }
      if (iconFile) {
        setStep('updating_room_icon')
        await uploadIcon(roomId, iconFile)
        settle({ icon, iconFile: null })
      }
      // Sent only if the drawn icon is among the changes, as an untouched one is in the state as
      // well.
      if (svgIcon && changes.svgIcon) await setSvgRoomIcon({ roomId, svgIcon })
      return true
    },
  })

  const { save, isSaving } = useSaveRecord({
    form,
    isSavable,
    savedText: <Translate id="room_updates_have_been_saved" />,
    onSaved,
  })
  // The step keeps its last value after a save, so it is passed on only while something is being
  // sent.
  const isSending = useStore(form, ({ isSending }) => isSending)
  return {
    form,
    context: { form, state, dispatch, roomId },
    save,
    isSaving,
    /** Names what is on its way. */
    sentStep: isSending ? step : undefined,
    isSavable: isSavable(state),
  }
}
