import { faLock } from '@fortawesome/free-solid-svg-icons/faLock'
import { faLockOpen } from '@fortawesome/free-solid-svg-icons/faLockOpen'
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { Ref } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import { AppFace, type AppFaceProps, AppTile } from './AppTile'

const Tile = styled(AppTile)({
  '@media (hover: hover)': { '&:not(:hover, :focus-within) .tile-actions': { opacity: 0 } },
})
const Handle = styled('div')(({ theme }) => ({
  height: '100%',
  borderRadius: 'inherit',
  cursor: 'grab',
  touchAction: 'manipulation',
  userSelect: 'none',
  '&:focus-visible': { outline: `2px solid ${theme.color.neutral[600]}` },
}))
const Actions = styled('div')(({ theme: { color, shadow } }) => ({
  position: 'absolute',
  top: '0.25rem',
  right: '0.25rem',
  display: 'flex',
  flexDirection: 'column',
  gap: '0.75rem',
  transition: 'opacity 0.25s',
  '.icon': {
    position: 'relative',
    borderRadius: '100%',
    background: color.neutral[100],
    color: color.neutral[700],
    boxShadow: shadow.light,
    fontSize: '0.875rem',
  },
  // big enough for a thumb
  'button::after': { content: '""', position: 'absolute', inset: '-0.375rem' },
}))

interface IconLinkProps extends AppFaceProps {
  onRemove: () => void
  /** It can't be removed. */
  locked?: boolean
  /** Offers to decide whether members can remove it from their own lists. */
  showAdminLockToggle?: boolean
  adminLocked?: boolean
  onToggleAdminLock?: () => void
  /** The part that takes focus and drags the tile. */
  handleRef?: Ref<HTMLDivElement>
}

/** An app in a list that is being put together. */
export function IconLink({
  onRemove,
  locked = false,
  showAdminLockToggle = false,
  adminLocked = true,
  onToggleAdminLock = () => {},
  handleRef,
  ...face
}: IconLinkProps) {
  const remove = useTranslate({ id: 'remove', defaultText: 'Remove' })
  const lockedText = useTranslate({ id: 'app_locked', defaultText: 'Can’t be removed' })
  const adminLock = useTranslate({ id: 'app_locked_for_members', defaultText: 'Members can’t remove it' })
  return (
    <Tile>
      <Handle ref={handleRef}>
        <AppFace {...face} />
      </Handle>
      <Actions className="tile-actions">
        {locked ? (
          <Icon icon={faLock} size={1.75} label={lockedText} title={lockedText} />
        ) : (
          <Icon icon={faXmark} size={1.75} label={`${remove}: ${face.value}`} title={remove} onClick={onRemove} />
        )}
        {showAdminLockToggle && (
          <Icon
            icon={adminLocked ? faLock : faLockOpen}
            size={1.75}
            label={`${adminLock}: ${face.value}`}
            title={adminLock}
            aria-pressed={adminLocked}
            onClick={onToggleAdminLock}
          />
        )}
      </Actions>
    </Tile>
  )
}
