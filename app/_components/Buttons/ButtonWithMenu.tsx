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

export interface ButtonWithMenuProps<Given extends object> {
  ButtonElement: ComponentType<MenuButtonProps & Given>
  /** Exists only while it is open. */
  MenuElement: ComponentType<OpenMenuProps & Given>
  /** Further properties of both. */
  given?: Given
}

/** A button that opens a menu below itself. Make both elements outside of the caller: a new one closes the menu. */
export function ButtonWithMenu<Given extends object>({
  ButtonElement,
  MenuElement,
  given = {} as Given,
}: ButtonWithMenuProps<Given>) {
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
      <ButtonElement {...given} onClick={open} active={anchorEl !== null} />
      {anchorEl && <MenuElement {...given} anchorEl={anchorEl} open onClose={() => setAnchorEl(null)} />}
    </>
  )
}
