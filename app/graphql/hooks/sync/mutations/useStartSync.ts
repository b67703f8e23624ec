import type { ApolloCache } from '@apollo/client'
import { useRef } from 'react'
import { START_SYNC } from '~/graphql/gql/src/sync/mutations/startSync'
import { GET_SYNC_JOB_STATUS } from '~/graphql/gql/src/sync/query/getSyncJobStatus'
import { changeOnce } from '~/graphql/polyfill/changeOnce'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { anyAnswer, readListIfGone, sendChange, useChange } from '~/graphql/polyfill/useChange'
import { hasEnded } from '../query/useSyncJobStatus'

interface StartSyncOptions {
  syncSettingId: number
  /** Hears that the run has started, also where the answer got lost and the member has gone on meanwhile. */
  onStarted?: () => unknown
}

/** Once it is sent, the run shows as submitted wherever its status stands: nobody starts a second one. */
export function useStartSync({ syncSettingId, onStarted }: StartSyncOptions) {
  /** When the run before had stopped, as the server said just before the latest start: the screen may be days old. */
  const stoppedBefore = useRef(Number.POSITIVE_INFINITY)

  const [startSync, state] = useChange((client) => {
    const question = { query: GET_SYNC_JOB_STATUS, variables: { syncSettingId } }
    const readJob = async () => (await readAnew(client, question)).data?.getSyncJobStatus
    const show = (cache: ApolloCache) =>
      void cache.updateQuery(question, (held) => {
        const job = held?.getSyncJobStatus
        return job && { getSyncJobStatus: { ...job, status: 'SUBMITTED' } }
      })
    async function send() {
      stoppedBefore.current = await readJob().then(
        (job) => job?.stoppedAt ?? 0,
        () => Number.POSITIVE_INFINITY,
      )
      const started = sendChange(client, anyAnswer(START_SYNC), question.variables, show)
      await readListIfGone(started, () => void readJob().catch(() => {})) // a colleague may have been first
    }
    const hasStarted = async () => {
      const job = await readJob()
      return !!job?.status && (!hasEnded(job) || (job.stoppedAt ?? 0) > stoppedBefore.current)
    }
    return changeOnce(client, `run of ${syncSettingId}`, send, hasStarted, onStarted)
  })
  return { startSync, ...state }
}
