import { useState } from 'react'
import { OpenMoreButton } from '~/_components/Buttons'
import { ActionMenu, type ActionMenuItem } from '~/_components/Menus/ActionMenu'
import type { PostAction } from './PostAction'

interface PostMenuProps extends PostAction {
  useItems: (action: PostAction) => ActionMenuItem[]
}

interface KeptMenuProps extends PostMenuProps {
  /** Null while the menu is closed. */
  anchorEl: HTMLElement | null
  onClose: () => void
}

function KeptMenu({ post, useItems, anchorEl, onClose }: KeptMenuProps) {
  const items = useItems({ post })
  return anchorEl && <ActionMenu items={items} anchorEl={anchorEl} open onClose={onClose} />
}

/**
 * Opens a menu of what can be done to a post. Its rows cost more than the post's text, and are made when it first opens.
 * From then on they stay: what one of them has begun isn't begun again meanwhile.
 */
export function PostMenuButton({ secondary, ...menu }: PostMenuProps & { secondary?: boolean }) {
  const [anchorEl, setAnchorEl] = useState<HTMLElement | null>()
  return (
    <>
      <OpenMoreButton
        settings={{ secondary }}
        active={!!anchorEl}
        onClick={({ currentTarget }) => setAnchorEl(currentTarget)}
      />
      {anchorEl !== undefined && <KeptMenu {...menu} anchorEl={anchorEl} onClose={() => setAnchorEl(null)} />}
    </>
  )
}
