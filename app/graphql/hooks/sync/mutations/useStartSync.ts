import type { ApolloCache } from '@apollo/client'
import { useRef } from 'react'
import { START_SYNC } from '~/graphql/gql/src/sync/mutations/startSync'
import { GET_SYNC_JOB_STATUS } from '~/graphql/gql/src/sync/query/getSyncJobStatus'
import { changeOnce, sendUnlessDone } from '~/graphql/polyfill/changeOnce'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { anyAnswer, readListIfGone, sendChange, useChange } from '~/graphql/polyfill/useChange'
import { isUnderWay } from '../query/useSyncJobStatus'

interface StartSyncOptions {
  syncSettingId: number
  /** Hears that the run has started, also where the answer got lost and the member has gone on meanwhile. */
  onStarted?: () => unknown
}

/** Once it is sent, the run shows as submitted wherever its status stands: nobody starts a second one. */
export function useStartSync({ syncSettingId, onStarted }: StartSyncOptions) {
  /**
   * When the run before had stopped, as the server said just before the latest start: the screen may be days old. What ends
   * later is the run that was started, unless another one was under way then.
   */
  const stoppedBefore = useRef(Number.POSITIVE_INFINITY)

  const [startSync, state] = useChange((client) => {
    const question = { query: GET_SYNC_JOB_STATUS, variables: { syncSettingId } }
    const readJob = async () => (await readAnew(client, question)).data?.getSyncJobStatus
    const show = (cache: ApolloCache) =>
      void cache.updateQuery(question, (held) => {
        const job = held?.getSyncJobStatus
        return job && { getSyncJobStatus: { ...job, status: 'SUBMITTED' } }
      })
    const hasStarted = async () => {
      const job = await readJob()
      return isUnderWay(job) || (job?.stoppedAt ?? 0) > stoppedBefore.current
    }
    async function send() {
      const before = await readJob().catch(() => undefined)
      const wasIdle = before !== undefined && !isUnderWay(before)
      stoppedBefore.current = wasIdle ? (before?.stoppedAt ?? 0) : Number.POSITIVE_INFINITY
      const start = () => sendChange(client, anyAnswer(START_SYNC), question.variables, show)
      if (wasIdle) return sendUnlessDone(start, hasStarted)
      await readListIfGone(start(), () => void readJob().catch(() => {})) // a colleague has been first
    }
    return changeOnce(client, `run of ${syncSettingId}`, send, hasStarted, onStarted)
  })
  return { startSync, ...state }
}
