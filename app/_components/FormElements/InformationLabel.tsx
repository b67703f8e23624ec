/*
 * Shows a text beside an info icon in a framed box. With `modalProps` the box is a button that
 * hands title and paragraphs to the information modal; without them it is a plain `div` that does
 * nothing on a click.
 */
import { faInfoCircle } from '@fortawesome/free-solid-svg-icons/faInfoCircle'
import { Icon } from 'kits/icons/iconIndex'
import { styled, type Theme } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { ModalTypes, useModal } from '~/_components/Modals/useModal'

/**
 * Shared by a `div` and a `button`, so it also sets what browsers style differently on buttons,
 * such as font, background and alignment. With a 16px root, 1.25rem of line, 1rem of padding and
 * 4px of border make the 2.5rem.
 */
const look = ({ theme: { color, font } }: { theme: Theme }) => ({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '0.5rem',
  boxSizing: 'border-box' as const,
  width: '100%',
  margin: 0,
  padding: '0.5rem', // 2.5rem high with one line, and never lower than its text
  border: `2px solid ${color.neutral[200]}`,
  borderRadius: '0.375rem',
  background: 'none',
  color: color.neutral[600],
  font: `${font.style} bold 0.875rem/1.25rem ${font.family}`,
  textAlign: 'left' as const,
  cursor: 'default',
})
const Box = styled('div')(look)
const BoxButton = styled('button')(look, { cursor: 'pointer' })

export interface InformationLabelProps {
  text: ReactNode
  padded?: boolean
  /** The explanation that a click opens. */
  modalProps?: { title?: ReactNode; paragraphs: ReactNode[] }
}

export function InformationLabel({ text, padded, modalProps }: InformationLabelProps) {
  const { openModal } = useModal()
  const style = { marginBottom: padded ? '0.5rem' : undefined }
  const content = (
    <>
      {text}
      <Icon icon={faInfoCircle} size={1.25} />
    </>
  )
  if (!modalProps) return <Box style={style}>{content}</Box>
  const { title, paragraphs } = modalProps
  return (
    <BoxButton type="button" style={style} onClick={() => openModal(ModalTypes.information, { title }, { paragraphs })}>
      {content}
    </BoxButton>
  )
}
