import { useOnChange } from 'kits/react-tools/useOnChange'
import { whenIdle } from 'kits/react-tools/whenIdle'
import { styled, useTheme } from 'kits/settings-theme/themeIndex'
import { useEffect, useState } from 'react'
import { useLocation } from 'react-router'
import { DropDownMenu, type DropDownMenuItem } from '~/_components/Buttons'
import { LiveProfileIcon, type LiveProfileIconProps } from '~/_components/User'

const ProfileButton = styled('button')(({ theme: { color } }) => ({
  display: 'flex',
  alignItems: 'center',
  gap: '0.375rem',
  height: '2.5rem',
  padding: '0 0.25rem',
  border: 0,
  borderRadius: 6,
  backgroundColor: 'transparent',
  color: color.primaryText,
  cursor: 'pointer',
  transition: 'background-color 150ms',
  '@media (hover: hover)': { '&:hover': { backgroundColor: `color-mix(in srgb, ${color.primary}, white 10%)` } },
  // on a header of nearly the same colour too
  '& .avatar-face': { boxShadow: `0 0 0 2px ${color.primaryText}` },
}))
const Caret = styled('span')({
  fontSize: '0.625rem',
  transition: 'rotate 0.1s',
  '[aria-expanded=true] > &': { rotate: '180deg' },
})

interface HeaderLoadedProfileIconProps {
  user: LiveProfileIconProps['user']
  items: DropDownMenuItem[]
}

/** The member's picture, which opens their menu. */
export function HeaderLoadedProfileIcon({ user, items }: HeaderLoadedProfileIconProps) {
  const [anchorEl, setAnchorEl] = useState<HTMLElement | null>(null)
  useOnChange(useLocation().pathname, () => setAnchorEl(null)) // a notice may open a post beneath it
  const { headerHeight } = useTheme().dimensions
  const [isMenuDue, setMenuDue] = useState(false)
  useEffect(() => whenIdle(() => setMenuDue(true)), []) // after all that can be seen
  const name = user.displayName ?? user.alias ?? undefined
  return (
    <>
      <ProfileButton
        type="button"
        title={name}
        aria-label={name}
        aria-haspopup="menu"
        aria-expanded={anchorEl !== null}
        onClick={(event) => setAnchorEl(event.currentTarget)}
      >
        <LiveProfileIcon user={user} size={30} />
        <Caret>▼</Caret>
      </ProfileButton>
      <DropDownMenu
        keepMounted={isMenuDue}
        items={items}
        anchorEl={anchorEl}
        open={anchorEl !== null}
        onClose={() => setAnchorEl(null)}
        // with many accounts it scrolls, instead of moving up over its button
        slotProps={{ paper: { style: { maxHeight: `calc(100% - ${headerHeight} - 1rem)` } } }}
      />
    </>
  )
}
