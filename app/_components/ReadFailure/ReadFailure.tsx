import { Button } from 'kits/buttons/buttonIndex'
import { usePassedFocus } from 'kits/react-tools/usePassedFocus'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { Column } from 'kits/settings-theme/themeIndex'
import { Translate } from '~/_translate/Translate'
import { useTryAgain } from './useTryAgain'

interface FailedReadProps {
  /** Nothing shows without one. */
  failure: unknown
  isTrying: boolean
  tryAgain: () => unknown
}

/** What `useTryAgain` knows, for whoever draws something else meanwhile. */
export const FailedRead = (props: FailedReadProps) => (props.failure ? <Failure {...props} /> : null)

function Failure({ failure, isTrying, tryAgain }: FailedReadProps) {
  return (
    <Column gap={1} align="start" ref={usePassedFocus<HTMLDivElement>()}>
      <ErrorMessageBox error={failure} />
      <Button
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

interface ReadFailureProps {
  /** Nothing shows without one. */
  error: unknown
  onRetry: () => unknown
}

/** In the place of what could not be read. It stays while that is tried again, and the focus with it. */
export const ReadFailure = ({ error, onRetry }: ReadFailureProps) => <FailedRead {...useTryAgain(error, onRetry)} />
