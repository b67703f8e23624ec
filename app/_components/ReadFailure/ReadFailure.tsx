import { Button } from 'kits/buttons/buttonIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled } from 'kits/settings-theme/themeIndex'
import { useState } from 'react'
import { Translate } from '~/_translate/Translate'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', alignItems: 'flex-start', gap: '1rem' })

interface ReadFailureProps {
  /** Nothing shows without one. */
  error: unknown
  onRetry: () => unknown
}

/** In the place of what could not be read. It stays while that is tried again, and the focus with it. */
export function ReadFailure({ error, onRetry }: ReadFailureProps) {
  const [triedAgain, setTriedAgain] = useState<unknown>()
  const failure = error ?? triedAgain // a query has none while it runs
  if (!failure) return null
  const tryAgain = async () => {
    if (triedAgain) return
    setTriedAgain(failure)
    await onRetry()
    setTriedAgain(undefined)
  }
  return (
    <Column>
      <ErrorMessageBox role="alert">{(failure as Error).message}</ErrorMessageBox>
      <Button
        type="button"
        tertiary
        withBorder
        width="fit-content"
        text={<Translate id="try_again" />}
        loading={!!triedAgain}
        onClick={() => void tryAgain()}
      />
    </Column>
  )
}
