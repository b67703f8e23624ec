import { useFailureToast } from 'kits/toasts/toastIndex'
import type { RoomAction } from '~/_components/Room/OpenRoom/describeRoom'
import { downloadInFrame } from '~/_helpers/downloadFile'
import { PhraseError } from '~/_translate/PhraseError'
import { PluginType, usePlugins } from '~/graphql/hooks/plugins/pluginsHooksIndex'
import { useRoomUsersCSV } from '~/graphql/hooks/rooms/roomsHooksIndex'

const notExported = new PhraseError('members_not_exported', 'The list of members could not be saved. Please try again.')

interface RoomActions {
  options: RoomAction[] | null | undefined
  roomId: string
}

/** What the member may do with a room, beginning with the export of its members where the tenant has it. */
export function useRouteLinkRoomMemberExport({ options, roomId }: RoomActions): RoomAction[] {
  const { isPluginActive } = usePlugins({ type: PluginType.RouteLinkRoomMemberExport })
  const { getRoomUsersCSV } = useRoomUsersCSV()
  const { attempt, tellFailure } = useFailureToast('member-export')
  if (!isPluginActive || !options) return options ?? []

  const name = 'export_member_list'
  const callback = () =>
    attempt(async () => {
      const { getRoomUsersCSV: address } = await getRoomUsersCSV({ roomId })
      if (!address) throw notExported
      downloadInFrame(address, () => tellFailure(notExported))
    })
  return [{ id: name, label: name, icon: 'faUsers', callback }, ...options]
}
