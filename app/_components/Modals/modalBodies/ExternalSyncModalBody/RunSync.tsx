/*
 * Shows the status of the latest run and lets an app admin start another. The status is read from
 * the server, and start sends the request through run, which keeps track of running and of the
 * failure shown below the button. Once a run has started, refresh reads the status again, and it
 * also reads the setting anew when a run has ended. The refresh button takes the same way.
 */
import { faPlay } from '@fortawesome/free-solid-svg-icons/faPlay'
import { Button } from 'kits/buttons/buttonIndex'
import { Loader } from 'kits/loaders/loaderIndex'
import { ErrorMessageBox } from 'kits/settings-theme/ErrorMessageBox'
import { styled, T7 } from 'kits/settings-theme/themeIndex'
import { useAction } from 'kits/toasts/toastIndex'
import { useRef } from 'react'
import { RefreshButton } from '~/_components/Buttons'
import { FailedRead } from '~/_components/ReadFailure/ReadFailure'
import { useMissingRead } from '~/_components/ReadFailure/useMissingRead'
import { useGetMyUserAdminLevel } from '~/_helpers/hooks/useGetMyUserAdminLevel'
import { useFormatTimestamp } from '~/_helpers/time/useFormatTimestamp'
import { PhraseError } from '~/_translate/PhraseError'
import { Translate } from '~/_translate/Translate'
import { useReadExternalSyncSettings } from '~/graphql/hooks/settings/query/useReadExternalSyncSettings'
import { useStartSync } from '~/graphql/hooks/sync/mutations/useStartSync'
import { hasEnded, useSyncJobStatus } from '~/graphql/hooks/sync/query/useSyncJobStatus'

const Column = styled('div')({ display: 'flex', flexDirection: 'column', gap: '1rem', padding: '1rem' })
const Status = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '1rem',
  minHeight: '6rem',
  padding: '1rem',
  boxSizing: 'border-box',
  border: `1px solid ${theme.color.neutral[200]}`,
  borderRadius: 6,
}))

const Hint = styled(T7)(({ theme }) => ({ color: theme.color.neutral[500] }))

const unsavedSettings = new PhraseError(
  'sync_run_unsaved',
  'Another tab has unsaved changes. Please save them first: a run only knows what is saved.',
)

interface RunSyncProps {
  syncSettingId: number
  /** Whether what a run goes by has been changed and not saved. */
  isUnsaved: () => boolean
}

/** How the latest run went, and the button that starts the next one. */
export function RunSync({ syncSettingId, isUnsaved }: RunSyncProps) {
  const { isAppAdmin } = useGetMyUserAdminLevel()
  // A cached status could be that of an earlier run and would enable the button too soon, so the
  // server is asked.
  const { data, loading, error, refetch, loadingRefetch } = useSyncJobStatus({
    syncSettingId,
    fetchPolicy: 'network-only',
  })
  // that there has been no run is an answer, too
  const failedRead = useMissingRead(data !== undefined, { loading, error, refetch })
  const { readSyncSetting } = useReadExternalSyncSettings()
  const { run, running, error: failure, forgetError } = useAction({ failure: 'here' })
  const stoppedAt = useFormatTimestamp(data?.stoppedAt, 'lll')

  async function refresh() {
    // The fresh answer is taken from the result, because data still holds what was drawn when this
    // refresh was created; the two are compared below.
    const { data: now } = await refetch()
    if (isNewRun(now?.getSyncJobStatus)) forgetError() // some servers tell of a run only a while after its start
    // With an end of 100 on screen and 160 in the answer, the setting is read again. A run that is
    // still under way has no new end, so nothing more is read.
    const endedAt = now?.getSyncJobStatus?.stoppedAt
    // the list behind the dialog tells of the last run, too
    if (endedAt && endedAt !== data?.stoppedAt) await readSyncSetting(syncSettingId)
  }
  // refresh above uses isNewRun, and startSync calls refresh through onStarted. That works because
  // refresh is called after this line has run, not during it.
  const { startSync, isNewRun } = useStartSync({
    syncSettingId,
    onStarted: () => refresh().catch(() => {}), // the run has started all the same
  })
  const status = useRef<HTMLDivElement>(null)
  function start() {
    if (isUnsaved())
      return run(() => {
        // Thrown inside run so that it appears in the same box as a refused start. No request is
        // sent, and the focus stays on the button.
        throw unsavedSettings
      })
    // This has to come before run, which disables the pressed button. The first button in the
    // status box takes the focus, so the keyboard keeps its place.
    status.current?.querySelector('button')?.focus() // the button that was pressed can't keep the focus
    run(startSync)
  }
  // A run can be started only from a status that is known and has ended. While the status is
  // loading, couldn't be read or says that there was no run, the button stays disabled.
  return (
    <Column>
      <Status ref={status} role="status">
        {failedRead.failure ? (
          <FailedRead {...failedRead} />
        ) : loading ? (
          <Loader size={40} isRelative text={<Translate id="checking_sync_status" />} />
        ) : (
          <div>
            <div>Status: {data?.status ?? 'N/A'}</div>
            <div>Last run: {stoppedAt || 'N/A'}</div>
            {data === null && (
              <Hint as="div">
                <Translate
                  id="sync_never_ran"
                  defaultText="The first run starts by itself once the synchronisation is switched on."
                />
              </Hint>
            )}
          </div>
        )}
        {!failedRead.failure && <RefreshButton refetch={refresh} loadingRefetch={loadingRefetch} />}
      </Status>
      {isAppAdmin && (
        <Button
          width="fit-content"
          style={{ marginLeft: 'auto' }}
          text={<Translate id="manual_run" />}
          rightIcon={faPlay}
          loading={running}
          disabled={running || loading || !hasEnded(data)}
          onClick={start}
        />
      )}
      {failure && <ErrorMessageBox>{failure}</ErrorMessageBox>}
    </Column>
  )
}
