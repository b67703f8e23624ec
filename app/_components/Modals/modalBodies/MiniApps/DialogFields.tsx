import { Button } from 'kits/buttons/buttonIndex'
import { styled } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { clearOfButtons, FormButtons } from '~/_components/RecordForm/FormButtons'
import { Translate } from '~/_translate/Translate'

/** As wide as the dialog. */
export const DialogFields = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem' })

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

const Values = styled(DialogFields)(clearOfButtons)

/** What is only read and copied, however long it is, over the way out. */
export const CopiedValues = ({ closeModal, children }: { closeModal: () => void; children: ReactNode }) => (
  <Values>
    {children}
    <FormButtons>
      <CloseButton onClick={closeModal} />
    </FormButtons>
  </Values>
)
