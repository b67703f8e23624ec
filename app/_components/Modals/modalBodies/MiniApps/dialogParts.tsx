import { Button } from 'kits/buttons/buttonIndex'
import { ignoreRepeatedClick } from 'kits/react-tools/isRepeatedClick'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { clearOfButtons, FormButtons } from '~/_components/RecordForm/FormButtons'
import { Translate } from '~/_translate/Translate'

/** As wide as the dialog. */
export const DialogFields = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem', ...clearOfButtons })

/** Leaves the dialog without a change, at its left. */
export const CloseButton = ({ id = 'close', onClick }: { id?: string; onClick: () => void }) => (
  <Button
    type="button"
    tertiary
    width="fit-content"
    style={{ marginRight: 'auto' }}
    text={<Translate id={id} />}
    onClick={onClick}
  />
)

interface DialogEndProps {
  /** Why the last press of a button has failed. */
  error?: string
  /** The buttons. */
  children: ReactNode
}

/** In view however long the dialog is. */
export const DialogEnd = ({ error, children }: DialogEndProps) => (
  <FormButtons style={{ justifyContent: 'flex-end' }} onClickCapture={ignoreRepeatedClick}>
    {error && <ErrorMessageBox style={{ width: '100%' }}>{error}</ErrorMessageBox>}
    {children}
  </FormButtons>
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
