import { styled } from 'kits/settings-theme/themeIndex'
import { useMobileDesktopMedia } from 'kits/settings-theme/useMobileDesktopMedia'
import { type ComponentProps, useState } from 'react'
import type { VideoProperties } from '~/graphql/hooks/attachments/query/attachmentsQueryHooksIndex'
import { getBoxSize } from './getBoxSize'

const Box = styled('div')({
  position: 'relative',
  isolation: 'isolate', // a film's chapters lie over all else in it, and over nothing around
  maxWidth: '100%',
  minHeight: '12rem', // the player needs it
  margin: '0 auto',
  cursor: 'default', // it is no handle of its file
})

/** Fills the box while there is no film to be shown. */
export const VideoPlaceholder = styled('div')(({ theme }) => ({
  position: 'absolute',
  inset: 0,
  display: 'grid',
  placeItems: 'center',
  borderRadius: 6,
  background: theme.color.neutral[200],
}))

interface VideoBoxProps extends ComponentProps<typeof Box> {
  film?: VideoProperties
}

/**
 * The place of a film. Most have no size until the server has prepared them: they appear in the place that was kept for
 * them, and nothing moves.
 */
export function VideoBox({ film = {}, ...box }: VideoBoxProps) {
  const { isMobile } = useMobileDesktopMedia()
  const [atFirst] = useState(film)
  return <Box style={getBoxSize(atFirst, isMobile)} {...box} />
}
