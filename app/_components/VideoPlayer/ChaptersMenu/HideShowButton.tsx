import { faChevronRight } from '@fortawesome/free-solid-svg-icons/faChevronRight'
import { faEllipsisVertical } from '@fortawesome/free-solid-svg-icons/faEllipsisVertical'
import { Icon } from 'kits/icons/iconIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ComponentPropsWithRef } from 'react'
import { useTranslate } from '~/_translate/useTranslate'

/**
 * Stands clear of the buttons that browsers draw: in the corners, below and in the middle of a film. It is dark in either
 * look, to be seen on any picture.
 */
const Handle = styled(Icon)({
  width: '2rem',
  minWidth: '2rem',
  height: '2.5rem',
  marginTop: '3.25rem',
  borderRadius: '6px 0 0 6px',
  background: 'rgba(0, 0, 0, 0.6)',
  color: '#ffffff',
  '--focus-color': 'currentColor',
  '&:focus-visible': { outlineOffset: -4 },
})

interface HideShowButtonProps {
  open: boolean
  onClick: () => void
  ref?: ComponentPropsWithRef<typeof Icon>['ref']
}

export function HideShowButton({ open, ...button }: HideShowButtonProps) {
  const chapters = useTranslate({ id: 'chapters', defaultText: 'Chapters' })
  return <Handle {...button} icon={open ? faChevronRight : faEllipsisVertical} label={chapters} aria-expanded={open} />
}
