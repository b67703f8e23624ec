/*
 * Draws a notice as paragraphs beside an optional icon, with a button that closes the modal and
 * then runs the opener's callback. The inner column carries the id by which the enclosing frame
 * can describe the dialog, and the first paragraph takes over the naming when a `titleId` is
 * passed.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { useText } from 'kits/settings-theme/failureText'
import { styled, T6, useTheme } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { useEnclosingModal } from '../EnclosingModal'
import type { ModalBodyProps } from '../modalTypes'

/**
 * Never wider than the window less 3rem: at 16px per rem, a 320px window gives 272px instead of
 * 368px.
 */
const Row = styled('div')({ display: 'flex', gap: '0.75rem', width: '23rem', maxWidth: 'calc(100vw - 3rem)' })
/**
 * With `minWidth: 0` a long word cannot push the column out of the row.
 */
const Column = styled('div')({ display: 'flex', flex: 1, flexDirection: 'column', gap: '1rem', minWidth: 0 })

export interface InformationModalBodyProps extends ModalBodyProps {
  /**
   * When empty, no element carries `titleId`, so an untitled notice has no name.
   */
  paragraphs?: ReactNode[]
  leftIcon?: IconDefinition
  /** The notice stays until its opener closes it, if the frame is permanent too. */
  hideShowButton?: boolean
  /** Runs after the modal has closed. */
  onConfirm?: () => void
}

export default function InformationModalBody({
  paragraphs = [],
  leftIcon,
  hideShowButton,
  onConfirm,
  closeModal,
  titleId,
}: InformationModalBodyProps) {
  const { color } = useTheme()
  const gotIt = useText('got_it', 'Got it')
  const confirm = () => {
    closeModal()
    onConfirm?.()
  }
  return (
    <Row>
      {leftIcon && <Icon icon={leftIcon} size={1.25} color={color.primary} />}
      <Column>
        <Column id={useEnclosingModal()?.textId}>
          {paragraphs.map((paragraph, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a notice's paragraphs keep their places
            <T6 as="div" key={place} id={place ? undefined : titleId}>
              {paragraph}
            </T6>
          ))}
        </Column>
        {!hideShowButton && (
          <Button width="fit-content" text={gotIt} onClick={confirm} style={{ alignSelf: 'flex-end' }} />
        )}
      </Column>
    </Row>
  )
}
