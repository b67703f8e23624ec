/*
 * Lays the children of a `Menu` in a box at least `minWidth` wide and pins a close icon over its
 * top right corner. The other props go on to `Menu`, so the icon calls the same `onClose` as the
 * menu itself.
 */
import { faXmark } from '@fortawesome/free-solid-svg-icons/faXmark'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import { useTranslate } from '~/_translate/useTranslate'
import { Menu, type MenuProps } from './Menu'

/**
 * The absolutely placed icon takes its corner from this box.
 */
const Content = styled('div')({ position: 'relative' })
const Close = styled(Icon)({
  position: 'absolute',
  zIndex: 11,
  top: 0,
  right: 0,
  '&:focus-visible': { outlineOffset: -2 },
})

export interface ListMenuFrameProps extends MenuProps {
  /** A CSS width. */
  minWidth: string
}

/** A menu to read in, with a close icon in its corner. */
export const ListMenuFrame = ({ minWidth, children, ...menu }: ListMenuFrameProps) => (
  <Menu {...menu}>
    <Content style={{ minWidth }}>
      <Close
        icon={faXmark}
        label={useTranslate({ id: 'close', defaultText: 'Close' })}
        onClick={() => menu.onClose?.()}
      />
      {children}
    </Content>
  </Menu>
)
