import type { ApolloCache } from '@apollo/client'
import { useRef } from 'react'
import { START_SYNC } from '~/graphql/gql/src/sync/mutations/startSync'
import { GET_SYNC_JOB_STATUS } from '~/graphql/gql/src/sync/query/getSyncJobStatus'
import { changeOnce, sendUnlessDone } from '~/graphql/polyfill/changeOnce'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { anyAnswer, sendChange, useChange } from '~/graphql/polyfill/useChange'
import { isUnderWay, type SyncJob } from '../query/useSyncJobStatus'

interface StartSyncOptions {
  syncSettingId: number
  /** Hears that the run has started, also where the answer got lost and the member has gone on meanwhile. */
  onStarted?: () => unknown
}

/** Once it is sent, the run shows as submitted wherever its status stands: nobody starts a second one. */
export function useStartSync({ syncSettingId, onStarted }: StartSyncOptions) {
  /** As the server told it just before the latest start, since the screen may be days old; nothing where it couldn't be read. */
  const jobBefore = useRef<SyncJob>(undefined)
  /** Whether this is the run that was started. Where another was under way then, the server has refused. */
  const isNewRun = (job: SyncJob) => {
    const { current: before } = jobBefore
    if (isUnderWay(before)) return false
    return isUnderWay(job) || (before !== undefined && (job?.stoppedAt ?? 0) > (before?.stoppedAt ?? 0))
  }

  const [startSync, state] = useChange((client) => {
    const question = { query: GET_SYNC_JOB_STATUS, variables: { syncSettingId } }
    const readJob = async () => (await readAnew(client, question)).data?.getSyncJobStatus
    const show = (cache: ApolloCache) =>
      void cache.updateQuery(question, (held) => {
        const job = held?.getSyncJobStatus
        return job && { getSyncJobStatus: { ...job, status: 'SUBMITTED' } }
      })
    const hasStarted = async () => isNewRun(await readJob())
    async function send() {
      jobBefore.current = await readJob().catch(() => undefined)
      await sendUnlessDone(() => sendChange(client, anyAnswer(START_SYNC), question.variables, show), hasStarted)
    }
    return changeOnce(client, `run of ${syncSettingId}`, send, hasStarted, onStarted)
  })
  return { startSync, isNewRun, ...state }
}
