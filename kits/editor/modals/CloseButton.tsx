/*
 * Draws a cross button at the top right of its positioned ancestor and leaves the closing itself
 * to `onClick`.
 */
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Icon } from 'kits/icons/iconIndex'
import { useText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'

const places = {
  corner: '0.75rem',
  /** Overlaps the corner from outside. */
  overCorner: '-0.5rem',
}

/** As a disc it is seen above whatever fills the modal. */
const Place = styled('div')(({ theme }) => ({
  position: 'absolute',
  zIndex: 1,
  '&[data-disc]': {
    border: `1px solid ${theme.color.neutral[200]}`,
    borderRadius: '50%',
    background: theme.color.white,
    boxShadow: theme.shadow.medium,
  },
  '&[data-disc] .icon': { borderRadius: '50%' },
}))

interface CloseButtonProps {
  place?: keyof typeof places
  isDisc?: boolean
  label?: string
  onClick: () => void
}

export function CloseButton({ place = 'corner', isDisc = false, label, onClick }: CloseButtonProps) {
  const close = useText('close', 'Close')
  // The frame's title and content look for `data-close` on the sibling right before them to keep
  // room for the button, so it has to stand directly ahead of them. `data-disc` is dropped when
  // false, because its style matches the mere presence of the attribute.
  return (
    <Place style={{ top: places[place], right: places[place] }} data-close data-disc={isDisc || undefined}>
      <Icon icon={faXmark} size={2} label={label ?? close} onClick={onClick} />
    </Place>
  )
}
