import { faCircleExclamation } from '@fortawesome/free-solid-svg-icons/faCircleExclamation'
import { faCircleNotch } from '@fortawesome/free-solid-svg-icons/faCircleNotch'
import { Icon } from 'kits/icons/iconIndex'
import { fadeIn } from 'kits/settings-theme/FadeIn'
import { useFailureText } from 'kits/settings-theme/failureText'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { type ReactNode, type UIEvent, useState } from 'react'
import { Translate } from '~/_translate/Translate'

export interface MenuListItem {
  id?: string | number
  value?: ReactNode
  /** The title of the rows below it. */
  disabled?: boolean
}

export interface MenuListProps {
  items?: MenuListItem[]
  loading?: boolean
  error?: unknown
  /** Stands in a bar under the list. A click on it closes the menu. */
  footerComponent?: ReactNode
  onClose?: () => void
}

const Notice = styled(T6)({ display: 'flex', alignItems: 'center', minHeight: '2.5rem', paddingRight: '1rem' })
const Text = styled('span')({ paddingLeft: '1rem' })

/** Its rows are plain elements: there may be many. */
const Names = styled(T6)(({ theme: { color } }) => ({
  maxHeight: '12.5rem',
  padding: 0,
  overflowY: 'auto',
  outlineOffset: -2,
  listStyle: 'none',
  '& > li': {
    padding: '0 1rem',
    overflow: 'hidden',
    lineHeight: '2rem',
    textOverflow: 'ellipsis',
    whiteSpace: 'nowrap',
  },
  '& > li[data-title]': {
    borderBottom: `2px solid ${color.neutral[400]}`,
    // fainter than the names, but readable in light and dark
    color: 'color-mix(in srgb, currentColor 75%, transparent)',
  },
}))

const Footer = styled('div')({ animation: `${fadeIn} 200ms` })

const PIECE = 200

/** Names under one another, or why there are none. Of thousands, more are drawn as the list is scrolled. */
export function MenuList({ items = [], loading, error, footerComponent, onClose }: MenuListProps) {
  const failureText = useFailureText()
  const [drawn, setDrawn] = useState(PIECE)
  const drawMore = ({ currentTarget: list }: UIEvent<HTMLElement>) => {
    if (drawn < items.length && list.scrollTop + 5 * list.clientHeight >= list.scrollHeight) setDrawn(drawn + PIECE)
  }
  if (error)
    return (
      <Notice role="alert">
        <Icon icon={faCircleExclamation} />
        <Text>{failureText(error)}</Text>
      </Notice>
    )
  return (
    <>
      {items.length > 0 ? (
        // keys scroll it too
        <Names as="ul" tabIndex={0} onScroll={drawMore}>
          {items.slice(0, drawn).map(({ value, disabled }, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the rows have no state, and one member may stand there twice
            <li key={place} data-title={disabled || undefined}>
              {value}
            </li>
          ))}
        </Names>
      ) : loading ? (
        <Notice role="status">
          <Icon icon={faCircleNotch} spin />
          <Translate id="loading" defaultText="Loading..." />
        </Notice>
      ) : (
        <Notice>
          <Text>
            <Translate id="no_one" defaultText="No one" />
          </Text>
        </Notice>
      )}
      {footerComponent && <Footer onClick={() => onClose?.()}>{footerComponent}</Footer>}
    </>
  )
}
