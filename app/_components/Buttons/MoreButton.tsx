import { faEllipsisVertical } from '@fortawesome/free-solid-svg-icons/faEllipsisVertical'
import { Button } from 'kits/buttons/buttonIndex'
import { ActionMenu, type ActionMenuItem } from '~/_components/Menus/ActionMenu'
import { useTranslate } from '~/_translate/useTranslate'
import { ButtonWithMenu, type MenuButtonProps, type OpenMenuProps } from './ButtonWithMenu'

export interface MoreButtonProps {
  items?: ActionMenuItem[]
  /** Filled, for places without a quiet ground. */
  secondary?: boolean
  /** Lies in the corner of its nearest positioned container that the sides name. */
  absolute?: boolean
  right?: boolean
  left?: boolean
  top?: boolean
  bottom?: boolean
  margined?: boolean
}

type Given = { settings: MoreButtonProps }

/** For menus that are made only when they open, by `ButtonWithMenu`. */
export function OpenMoreButton({ active, onClick, settings = {} }: MenuButtonProps & Partial<Given>) {
  const { secondary, absolute, right, left, top, bottom, margined } = settings
  const offset = (isFlush?: boolean) => (isFlush ? 0 : 'auto')
  return (
    <Button
      secondary={secondary}
      tertiary={!secondary}
      center
      width="2.5rem"
      rightIcon={faEllipsisVertical}
      aria-label={useTranslate({ id: 'more_actions', defaultText: 'More' })}
      aria-haspopup="menu"
      aria-expanded={active}
      active={active}
      onClick={onClick}
      style={{
        position: absolute ? 'absolute' : 'relative',
        right: offset(right),
        left: offset(left),
        top: offset(top),
        bottom: offset(bottom),
        margin: margined ? '0.5rem' : 'auto',
      }}
    />
  )
}

const ItemsMenu = ({ settings, ...menu }: OpenMenuProps & Given) => <ActionMenu items={settings.items} {...menu} />

/** The square button of further actions. */
export const MoreButton = (settings: MoreButtonProps) => (
  <ButtonWithMenu ButtonElement={OpenMoreButton} MenuElement={ItemsMenu} given={{ settings }} />
)
