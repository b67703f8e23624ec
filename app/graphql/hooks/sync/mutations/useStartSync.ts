import type { ApolloCache } from '@apollo/client'
import { useMutation } from '@apollo/client/react'
import { outcomeOf } from 'kits/toasts/retraction'
import { useRef } from 'react'
import { isRefusal } from '~/graphql/client/failurePhrase'
import { START_SYNC } from '~/graphql/gql/src/sync/mutations/startSync'
import { GET_SYNC_JOB_STATUS } from '~/graphql/gql/src/sync/query/getSyncJobStatus'
import { changeOnce } from '~/graphql/polyfill/changeOnce'
import { readAnew } from '~/graphql/polyfill/readAnew'
import { useChange } from '~/graphql/polyfill/useChange'
import { hasEnded } from '../query/useSyncJobStatus'

interface StartSyncOptions {
  syncSettingId: number
  /** Hears that the run has started, also where the answer got lost and the member has gone on meanwhile. */
  onStarted?: () => unknown
}

/** Once it is sent, the run shows as submitted wherever its status stands: nobody starts a second one. */
export function useStartSync({ syncSettingId, onStarted }: StartSyncOptions) {
  const [mutate, { data }] = useMutation(START_SYNC)
  /** When the run before had stopped, at a start of which nobody knows yet whether it has worked. */
  const inDoubt = useRef<{ after?: number | null }>(undefined)

  const [startSync, state] = useChange(async (client) => {
    const question = { query: GET_SYNC_JOB_STATUS, variables: { syncSettingId } }
    const readJob = async () => (await readAnew(client, question)).data?.getSyncJobStatus
    const show = (cache: ApolloCache) =>
      void cache.updateQuery(question, (held) => {
        const job = held?.getSyncJobStatus
        return job && { getSyncJobStatus: { ...job, status: 'SUBMITTED' } }
      })
    async function send() {
      try {
        await mutate({
          variables: question.variables,
          optimisticResponse: { startSync: true },
          update: show, // whatever the server answers: an error alone is a refusal
        })
      } catch (failure) {
        if (isRefusal(failure)) readJob().catch(() => {}) // a colleague may have been first
        throw failure
      }
    }

    const shown = client.readQuery(question)?.getSyncJobStatus?.stoppedAt
    const isAskedAgain = inDoubt.current && inDoubt.current.after === shown
    // the status may have stood on the screen for days: a run that has ended since isn't the one that starts now
    const after = isAskedAgain ? shown : (await readJob())?.stoppedAt
    const hasStarted = async () => {
      const job = await readJob()
      return !!job?.status && (!hasEnded(job) || (job.stoppedAt ?? 0) > (after ?? 0))
    }
    try {
      await changeOnce(client, `run of ${syncSettingId} after ${after}`, send, hasStarted, onStarted)
    } catch (failure) {
      const outcome = outcomeOf(failure)
      inDoubt.current = outcome && { after }
      void outcome?.then(() => {
        inDoubt.current = undefined
      })
      throw failure
    }
  })
  return { startSync, ...state, data: data?.startSync }
}
