/*
 * Looks up one user in a directory with the connection settings from the props and shows the
 * answer as JSON. The form's submit starts the request through `run`, which supplies `running` and
 * `error`, while the answer itself arrives in the hook's `data`. Together these pick what stands
 * below the button: a waiting toast, the failure, a note that nothing came back, or the result.
 */
import { Button } from 'kits/buttons/buttonIndex'
import type { ModalBodyProps } from 'kits/editor/modals/modalIndex'
import { Input } from 'kits/form-controls/formControlsIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { T6 } from 'kits/settings-theme/themeIndex'
import { SavingToast, useAction } from 'kits/toasts/toastIndex'
import { type SyntheticEvent, useState } from 'react'
import { BodyColumn } from '~/_components/Modals/BodyColumn'
import { BodyHeading } from '~/_components/Modals/BodyHeading'
import { PrettiedJsonContainer } from '~/_components/PrettiedJsonContainer/PrettiedJsonContainer'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { type SyncConnection, useTestSyncConnection } from '~/graphql/hooks/settings/mutations/useTestSyncConnection'

/**
 * For a request that went through yet brought null or undefined, which `error` does not cover.
 */
const unanswered = new PhraseError('sync_test_unanswered', 'The directory has given no answer')

const waiting = <Translate id="please_wait" />

type TestSyncConnectionModalBodyProps = ModalBodyProps & Omit<SyncConnection, 'userToTest'>

/** Asks the directory for somebody, by settings that need not be stored yet. */
export function TestSyncConnectionModalBody({
  settings,
  authServerId,
  type,
  titleId,
}: TestSyncConnectionModalBodyProps) {
  const [userToTest, setUserToTest] = useState('')
  const { testSyncConnection, called, data } = useTestSyncConnection()
  const { run, running, error } = useAction({ failure: 'here' })
  // `called` keeps the note about a missing answer away before the first test; without `!running`
  // it would show while the first request is still out.
  const isAnswered = called && !running && !error
  // Without preventDefault the browser would submit the form itself and load the page anew, losing
  // what was typed.
  const test = (event: SyntheticEvent) => {
    event.preventDefault()
    run(() => testSyncConnection({ settings, userToTest, authServerId, type }))
  }
  return (
    <BodyColumn as="form" onSubmit={test}>
      <BodyHeading as="h2" id={titleId}>
        Test connection
      </BodyHeading>
      <Input autoFocus label="User to test" value={userToTest} onChange={({ target }) => setUserToTest(target.value)} />
      <Button secondary width="fit-content" text="Test connection" />
      {running && <SavingToast message={waiting} />}
      {error && <ErrorMessageBox>{error}</ErrorMessageBox>}
      {isAnswered && data == null && <ErrorMessageBox error={unanswered} />}
      {isAnswered && data != null && (
        <div>
          <T6 as="div">Result:</T6>
          <PrettiedJsonContainer value={data} />
        </div>
      )}
    </BodyColumn>
  )
}
