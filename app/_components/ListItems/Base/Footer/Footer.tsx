import Collapse from '@mui/material/Collapse'
import { ignoreRepeatedClick } from 'kits/react-tools/isRepeatedClick'
import { useFocusNear } from 'kits/react-tools/useFocusNear'
import { useOnChange } from 'kits/react-tools/useOnChange'
import { styled } from 'kits/settings-theme/themeIndex'
import { type ComponentType, type MouseEvent, type ReactNode, useId, useRef, useState } from 'react'
import { useTranslate } from '~/_translate/useTranslate'
import { Hide } from './Hide'
import { Show } from './Show'

const Bar = styled('button')(({ theme: { color } }) => ({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  width: '100%',
  minHeight: '2.5rem',
  padding: '0 0.5rem',
  border: 0,
  background: 'none',
  color: color.neutral[500],
  font: 'inherit',
  cursor: 'pointer',
  '&[data-is-spread]': { justifyContent: 'space-between' },
  // a mere arrow, below a row that opens it as well
  '@media (hover: hover)': { '&[data-is-bare]': { minHeight: '1.25rem' } },
  '&:focus-visible': { outlineOffset: -2 },
}))

export interface FooterProps {
  /** Opens or closes the footer whenever it changes. */
  opened?: boolean
  onClick?: (event: MouseEvent) => void
  showLabel?: ReactNode
  hideLabel?: ReactNode
  /** The id of what names the row. Screen readers hear it after the label, which all rows share. */
  rowNameId?: string
  /** Drawn when the footer opens first, since hundreds of rows may never be opened, and kept from then on. */
  Component?: ComponentType<{ opened: boolean }>
  /** In place of the component. Drawn anew with the row around it, which a component made while drawing would lose. */
  children?: ReactNode | ((opened: boolean) => ReactNode)
}

/** What a row holds beyond itself, under a bar that opens it. */
export function Footer({ opened = false, onClick, showLabel, hideLabel, rowNameId, Component, children }: FooterProps) {
  const [isOpen, setOpen] = useState(opened)
  useOnChange(opened, setOpen)
  const area = useRef<HTMLDivElement>(null)
  useFocusNear(area)
  const areaId = useId()
  const barId = useId()
  const label = isOpen ? hideLabel : showLabel
  const name = useTranslate(
    isOpen ? { id: 'show_less', defaultText: 'Show less' } : { id: 'show_more', defaultText: 'Show more' },
  )
  const handleClick = (event: MouseEvent) => {
    event.stopPropagation() // the row around it opens something else
    setOpen(!isOpen)
    onClick?.(event)
  }
  return (
    <>
      {/* Takes the focus of what goes within it, such as a button that has tried again. */}
      <Collapse
        ref={area}
        in={isOpen}
        id={areaId}
        tabIndex={-1}
        style={{ outlineOffset: -2 }}
        mountOnEnter
        onClickCapture={ignoreRepeatedClick} // its buttons come to where a double click has opened it
      >
        {Component ? <Component opened={isOpen} /> : typeof children === 'function' ? children(isOpen) : children}
      </Collapse>
      <Bar
        id={barId}
        type="button"
        aria-label={label ? undefined : name}
        aria-labelledby={rowNameId && `${barId} ${rowNameId}`}
        aria-expanded={isOpen}
        aria-controls={areaId}
        data-is-spread={(!!showLabel && !!hideLabel) || undefined}
        data-is-bare={!label || undefined}
        onClick={handleClick}
      >
        {isOpen ? <Hide label={label} /> : <Show label={label} />}
      </Bar>
    </>
  )
}
