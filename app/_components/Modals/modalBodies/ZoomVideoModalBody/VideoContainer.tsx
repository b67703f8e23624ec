/*
 * Draws one participant's tile, switching between avatar and camera picture by the `isShown` that
 * useCamera returns. The name is read out of the participant's own name string and moves from
 * below the avatar to a label over the picture. A ResizeObserver on the face keeps `width`
 * current, and avatar, name and host badge take their sizes from it, so tiles stay in proportion
 * in a gallery of any size.
 */
import { faUsersGear } from '@fortawesome/free-solid-svg-icons/faUsersGear'
import { Tooltip } from 'kits/content/Tooltip'
import { UserAvatar } from 'kits/content/UserAvatar'
import { Icon } from 'kits/icons/iconIndex'
import { useAppSettings } from 'kits/settings-theme/settingsIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { useCallback, useState } from 'react'
import type { Participant } from './meeting/Meeting'
import { readParticipantName } from './readParticipantName'
import { useCamera } from './useCamera'

const Tile = styled('div')({ boxSizing: 'border-box', height: '100%', padding: '0.5rem 1rem' })
/**
 * The data attributes are left out when off rather than set to false, because `[data-active]`
 * would match the value "false" as well.
 */
const Face = styled('div')(({ theme: { color, palette } }) => ({
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  gap: '4%',
  height: '100%',
  overflow: 'hidden',
  borderRadius: 6,
  color: palette.common.white,
  outline: `0 solid ${color.primary}`, // a transparent one would show in the contrast themes of systems
  transition: 'outline-width 150ms',
  // nothing covers a picture that the browser draws behind the tile
  '&:not([data-shown])': { background: color.neutral[100] },
  '&[data-active]': { outlineWidth: 4 },
}))
/**
 * Stays mounted while the avatar shows, too, so that useCamera has its element before there is a
 * picture.
 */
const Picture = styled('div')({ position: 'absolute', inset: 0 })
/**
 * Shared by the name and the host badge. `as const` keeps 'absolute' a literal type, which the
 * style typings ask for.
 */
const label = {
  position: 'absolute',
  bottom: 'min(0.5rem, 4%)',
  borderRadius: 6,
  background: 'rgb(0 0 0 / 60%)',
} as const
/**
 * Under an avatar this is a centred line of the column; over a picture it is pinned to the lower
 * left corner.
 */
const Name = styled(T6)({
  overflow: 'hidden',
  maxWidth: '90%',
  lineHeight: 1.4,
  textOverflow: 'ellipsis',
  whiteSpace: 'nowrap',
  '&[data-over-picture]': {
    ...label,
    left: 'min(0.5rem, 2%)',
    boxSizing: 'border-box',
    maxWidth: 'calc(100% - 1rem)',
    padding: '0.125rem 0.5rem',
    '&:not(:last-child)': { maxWidth: 'calc(100% - 3.25rem)' }, // beside the host's badge
  },
})
const HostBadge = styled(Icon)({ ...label, right: 'min(0.5rem, 2%)', fontSize: '0.875rem' })

interface VideoContainerProps {
  participant: Participant
  avatarSrc?: string
  isHost?: boolean
  /** Frames the tile. */
  active?: boolean
}

/** A participant's camera under their name, or their avatar while it is off. */
export function VideoContainer({ participant, avatarSrc, isHost, active }: VideoContainerProps) {
  const { cdn_url = '' } = useAppSettings()
  const { displayName, userId } = readParticipantName(participant.name)
  // isVideoOn is only handed to the hook. What the tile shows follows isShown, so the avatar stays
  // until the hook reports a picture.
  const { ref, isShown } = useCamera(participant.id, participant.isVideoOn)
  // Holds 512 until the observer first reports. That width gives an avatar of 128, a name of about
  // 20 px and a badge of 1.75; a width of 160 gives 40, the minimum of 9 px, and 1.6.
  const [width, setWidth] = useState(512)
  // The empty dependency list keeps this ref the same function between renders. A new one each
  // time would make React disconnect the observer and set up another at every render.
  const measure = useCallback((face: HTMLElement | null) => {
    if (!face) return
    const watch = new ResizeObserver(() => setWidth(face.clientWidth))
    watch.observe(face)
    return () => watch.disconnect()
  }, [])
  return (
    <Tile>
      <Face ref={measure} data-active={active || undefined} data-shown={isShown || undefined}>
        {!isShown && (
          <UserAvatar
            user={{ id: Number(userId), displayName, avatarSrc }}
            size={Math.floor(width / 4)}
            borderColor="white"
            crop={false}
            cdnUrl={cdn_url}
          />
        )}
        <Picture ref={ref} />
        <Name
          data-over-picture={isShown || undefined}
          style={isShown ? undefined : { fontSize: Math.max(9, width / 25.5) }}
        >
          {displayName}
        </Name>
        {isHost && (
          <Tooltip title="Host">
            <HostBadge icon={faUsersGear} label="Host" size={Math.min(1.75, width / 100)} />
          </Tooltip>
        )}
      </Face>
    </Tile>
  )
}
