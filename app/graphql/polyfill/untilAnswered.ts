import { retry } from 'es-toolkit'
import { growingPause } from 'kits/http/growingPause'
import { errorsOf } from '~/graphql/client/errorsOf'

/** Asks again while there is no connection. A refusal is an answer, too, and rejects, as the signal does. */
export const untilAnswered = <Answer>(ask: () => Promise<Answer>, signal?: AbortSignal) =>
  retry(ask, {
    signal,
    delay: (failures) => growingPause(failures, 10_000),
    shouldRetry: (error) => !errorsOf(error).length,
  })
