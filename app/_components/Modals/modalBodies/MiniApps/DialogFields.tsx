import { Button } from 'kits/buttons/buttonIndex'
import { styled } from 'kits/settings-theme/themeIndex'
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
