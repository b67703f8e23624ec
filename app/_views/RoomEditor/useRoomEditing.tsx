import { isEqual } from 'es-toolkit'
import { useFailureToast, useSnackbar } from 'kits/toasts/toastIndex'
import { useEffect, useRef, useState } from 'react'
import { areFoldersNamed, type RoomFormState } from '~/_components/Room/Form/RoomFormState'
import { useRoomForm } from '~/_components/Room/Form/useRoomForm'
import { translateRoomInfoForState } from '~/_components/Room/RoomHelper/translateRoomInfoForState'
import { Translate } from '~/_translate/Translate'
import type { RoomDetails } from '~/graphql/hooks/rooms/query/useRoom'
import {
  useEditRoom,
  useLazyRoom,
  useSetSvgRoomIcon,
  useUploadRoomBannerImage,
  useUploadRoomIconImage,
} from '~/graphql/hooks/rooms/roomsHooksIndex'
import { isChanged, takeOverChanges } from './takeOverChanges'

const isSavable = (values: RoomFormState) => !!values.name.trim() && areFoldersNamed(values)

/** The settings of a room while they are changed. It is there for one room only: another one gets its own. */
export function useRoomEditing(room: RoomDetails, onSaved: () => void) {
  const roomId = room.id
  const { state, dispatch, set, read, readToSave, heldBack } = useRoomForm(() => translateRoomInfoForState({ room }))
  /** What the server has, as far as the form has taken it over. */
  const stored = useRef(state)
  const takeOver = (now: RoomFormState) => {
    set(takeOverChanges(read(), stored.current, now))
    stored.current = now
  }
  /** What was saved is no change any more. */
  const settle = (saved: Partial<RoomFormState>) => {
    stored.current = { ...stored.current, ...saved }
    set(saved)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another record brings anything new
  useEffect(() => takeOver(translateRoomInfoForState({ room })), [room])

  /** All of the room is sent: what others have changed since it was read would be undone. */
  const { getRoom } = useLazyRoom({ fetchPolicy: 'network-only' })
  async function readAnew() {
    const now = (await getRoom({ roomId })).getRoom
    if (now) takeOver(translateRoomInfoForState({ room: now }))
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the edit begins
  useEffect(() => void readAnew().catch(() => {}), [])

  const { editRoom } = useEditRoom()
  const { upload: uploadBanner } = useUploadRoomBannerImage()
  const { upload: uploadIcon } = useUploadRoomIconImage()
  const { setSvgRoomIcon } = useSetSvgRoomIcon()
  const { enqueueSnackbar } = useSnackbar()
  const { tellFailure, takeBackFailure } = useFailureToast('room-not-saved')
  /** The phrase that names what is being saved. */
  const [saving, setSaving] = useState<string>()

  async function saveAll({ icon, iconFile, svgIcon, banner, bannerFile, owners, members, ...values }: RoomFormState) {
    const { hidePostsFromHomefeed } = stored.current.options
    const answer = await editRoom({
      ...values,
      roomId,
      hidePostsFromHomefeedChange: values.options.hidePostsFromHomefeed !== hidePostsFromHomefeed,
    })
    // As a whole: a new folder would stay beside its stored self, and be made again. Pictures are still to come.
    stored.current = translateRoomInfoForState({ room: answer })
    set({ ...stored.current, icon, iconFile, svgIcon, banner, bannerFile })
    if (bannerFile) {
      setSaving('updating_room_banner')
      await uploadBanner(roomId, bannerFile)
      settle({ banner, bannerFile: null })
    }
    if (iconFile) {
      setSaving('updating_room_icon')
      await uploadIcon(roomId, iconFile)
      settle({ icon, iconFile: null, svgIcon: null })
    }
    if (svgIcon && !isEqual(svgIcon, stored.current.svgIcon)) await setSvgRoomIcon({ roomId, svgIcon })
  }

  const isSaving = useRef(false)
  async function save() {
    if (isSaving.current || !isSavable(read())) return
    isSaving.current = true
    takeBackFailure()
    try {
      readToSave() // or else the reason why it can't be saved
      setSaving('updating_room_settings')
      await readAnew()
      await saveAll(read())
      enqueueSnackbar(<Translate id="room_updates_have_been_saved" />)
      onSaved()
    } catch (error) {
      tellFailure(error)
    } finally {
      isSaving.current = false
      setSaving(undefined)
    }
  }

  return {
    context: { state, dispatch, roomId },
    heldBack,
    save,
    saving,
    isSavable: isSavable(state),
    isUnsaved: () => isChanged(read(), stored.current),
  }
}
