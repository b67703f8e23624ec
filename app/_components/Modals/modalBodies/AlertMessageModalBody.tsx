/*
 * Shows a given text above a single button that closes the dialog.
 */
import { Button } from 'kits/buttons/buttonIndex'
import { useEnclosingModal } from 'kits/editor/modals/modalIndex'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { ModalButtons } from '~/_components/Modals/ModalButtons'
import { Translate } from '~/_translate/Translate'

/**
 * Limits the height to the window's less 15rem, so a long text scrolls by itself and the button
 * below stays within reach.
 */
const Text = styled(T6)({ maxHeight: 'calc(100vh - 15rem)', marginBottom: '1rem', overflowY: 'auto' })

/** Tells something, and no more. */
export function AlertMessageModalBody({ text, closeModal }: { text: ReactNode; closeModal: () => void }) {
  // The text takes the id that the enclosing modal provides for it, or none outside a modal.
  return (
    <>
      <Text as="div" id={useEnclosingModal()?.textId}>
        {text}
      </Text>
      <ModalButtons>
        <Button tertiary width="fit-content" text={<Translate id="close" />} onClick={closeModal} />
      </ModalButtons>
    </>
  )
}

export { AlertMessageModalBody as default }
