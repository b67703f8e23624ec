import { Button } from 'kits/buttons/buttonIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { FormEnd } from '~/_components/RecordForm/FormEnd'
import { Translate } from '~/_translate/Translate'

/** As wide as the dialog. */
export const DialogFields = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem' })

/** Leaves the dialog without a change, at its left. */
export const CloseButton = ({ id = 'close', onClick }: { id?: string; onClick: () => void }) => (
  <Button tertiary width="fit-content" style={{ marginRight: 'auto' }} text={<Translate id={id} />} onClick={onClick} />
)

interface DialogEndProps {
  /** Why the last press of a button has failed. */
  error?: string
  /** The buttons. */
  children: ReactNode
}

/** In view however long the dialog is. */
export const DialogEnd = ({ error, children }: DialogEndProps) => (
  <FormEnd>
    {error && <ErrorMessageBox style={{ width: '100%' }}>{error}</ErrorMessageBox>}
    {children}
  </FormEnd>
)

/** Values to be read and copied, above the button that closes the dialog. */
export const CopiedValues = ({ closeModal, children }: { closeModal: () => void; children: ReactNode }) => (
  <DialogFields>
    {children}
    <DialogEnd>
      <CloseButton onClick={closeModal} />
    </DialogEnd>
  </DialogFields>
)
