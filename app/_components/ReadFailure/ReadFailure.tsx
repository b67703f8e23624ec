import { Button } from 'kits/buttons/buttonIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { Translate } from '~/_translate/Translate'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', alignItems: 'flex-start', gap: '1rem' })

interface ReadFailureProps {
  error: unknown
  onRetry: () => unknown
}

/** In the place of what could not be read. It stays while that is tried again, and the focus with it. */
export function ReadFailure({ error, onRetry }: ReadFailureProps) {
  const [isTrying, setIsTrying] = useState(false)
  const tryAgain = async () => {
    if (isTrying) return
    setIsTrying(true)
    await onRetry()
    setIsTrying(false)
  }
  return (
    <Column>
      <ErrorMessageBox role="alert">{(error as Error).message}</ErrorMessageBox>
      <Button
        type="button"
        tertiary
        withBorder
        width="fit-content"
        text={<Translate id="try_again" />}
        loading={isTrying}
        onClick={() => void tryAgain()}
      />
    </Column>
  )
}
