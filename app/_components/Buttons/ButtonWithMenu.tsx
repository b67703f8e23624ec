import { type ComponentType, type MouseEvent, useEffect, useState } from 'react'

export interface MenuButtonProps {
  onClick: (event: MouseEvent<HTMLElement>) => void
  /** The menu is open. */
  active: boolean
}

export interface OpenMenuProps {
  anchorEl: HTMLElement
  open: true
  onClose: () => void
}

export interface ButtonWithMenuProps {
  ButtonElement: ComponentType<MenuButtonProps>
  /** Exists only while it is open. */
  MenuElement: ComponentType<OpenMenuProps>
}

/** A button that opens a menu below itself. Make both elements outside of the caller: a new one closes the menu. */
export function ButtonWithMenu({ ButtonElement, MenuElement }: ButtonWithMenuProps) {
  const [anchorEl, setAnchorEl] = useState<HTMLElement | null>(null)
  // a button that was replaced takes its menu along
  useEffect(() => {
    if (anchorEl && !anchorEl.isConnected) setAnchorEl(null)
  })

  const open = (event: MouseEvent<HTMLElement>) => {
    event.stopPropagation()
    setAnchorEl(event.currentTarget)
  }
  return (
    <>
      <ButtonElement onClick={open} active={anchorEl !== null} />
      {anchorEl && <MenuElement anchorEl={anchorEl} open onClose={() => setAnchorEl(null)} />}
    </>
  )
}
