import { keyframes } from '@emotion/react'
import { faVideo } from '@fortawesome/free-solid-svg-icons/faVideo'
import { Tooltip } from 'kits/content/Tooltip'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { CountedIcon } from '~/_components/Buttons/CountedIcon'
import { useOpenVideoCall } from '~/_components/Modals/useOpenVideoCall'
import { useIsRoomAdmin } from '~/graphql/hooks/rooms/query/useIsRoomAdmin'
import { useRoomVideoCallUsersCount } from '~/graphql/hooks/rooms/query/useRoomVideoCallUsersCount'

const fade = keyframes({ '50%': { opacity: 0.3 } })
const Camera = styled(Icon)({ '&[data-pulsing] .glyph': { animation: `${fade} 1.5s ease-in-out infinite` } })

/** Starts the room's video call, for who may, or joins the one that goes on. */
export function Zoom({ roomId }: { roomId: number }) {
  const isRoomAdmin = useIsRoomAdmin({ roomId })
  const { data: count } = useRoomVideoCallUsersCount({ roomId })
  const openVideoCall = useOpenVideoCall()
  if (!isRoomAdmin && count < 1) return null
  const label = count < 1 ? 'Start video call in this room' : 'Join video call'
  return (
    <CountedIcon count={count}>
      <Tooltip title={label}>
        <Camera
          icon={faVideo}
          label={label}
          title={undefined}
          data-pulsing={count > 0 || undefined}
          onClick={() => openVideoCall(roomId)}
        />
      </Tooltip>
    </CountedIcon>
  )
}
