import type { ApolloClient } from '@apollo/client'
import { getSessionKey } from 'kits/session-native/keyStore'
import { retractOnce } from 'kits/toasts/retraction'
import { createRefusal, isRefusal } from '~/graphql/client/failurePhrase'
import { untilAnswered } from './untilAnswered'

/** The names of changes that were sent, while it isn't clear whether they have arrived. */
const lost = new WeakMap<ApolloClient, Set<string>>()

/** Who signs in next neither sends, asks nor finishes anything for this member: it throws then. */
function createSessionGuard() {
  const session = getSessionKey()
  return <Result>(work: () => Result) => {
    if (getSessionKey() !== session) throw createRefusal()
    return work()
  }
}

/**
 * For the `send` of `changeOnce`, where a server refuses what is done already. It may have been done by a colleague, or by the
 * same request: browsers send it again by themselves where the connection was closed without an answer.
 */
export async function sendUnlessDone(send: () => Promise<unknown>, isDone: () => Promise<boolean>) {
  const whileSignedIn = createSessionGuard()
  try {
    await send()
  } catch (failure) {
    if (!isRefusal(failure) || !(await whileSignedIn(isDone).catch(() => false))) throw failure
  }
}

/**
 * For changes that a server refuses the second time, such as a deletion, or that something stays open for. Where only the
 * answer got lost, `isDone` asks the server whether the change has arrived, and shows what has come of it: at once, or as
 * soon as the server can be asked. Until then the member reads of the failure, which is taken back if all was done.
 *
 * Where the same record can be changed again, `name` holds what it is changed to: a lost answer says nothing of other words.
 *
 * `finish` runs once all is done, however many tries have found that out.
 */
export async function changeOnce(
  client: ApolloClient,
  name: string,
  send: () => Promise<unknown>,
  isDone: () => Promise<boolean>,
  finish: () => unknown = () => {},
) {
  const whileSignedIn = createSessionGuard()
  const inDoubt = lost.get(client) ?? new Set()
  lost.set(client, inDoubt)
  const look = async () => {
    if (!inDoubt.has(name)) return true // a later try has found out
    const hasArrived = await whileSignedIn(isDone)
    if (hasArrived && inDoubt.delete(name)) await whileSignedIn(finish)
    return hasArrived
  }
  const lookAfter = async (failure?: object) => {
    try {
      return await look()
    } catch (lookFailure) {
      const told = failure ?? (lookFailure as object)
      if (!isRefusal(lookFailure))
        retractOnce(
          told,
          untilAnswered(look).catch(() => false),
        )
      throw told
    }
  }

  const wasInDoubt = inDoubt.has(name)
  if (wasInDoubt && (await lookAfter())) return
  try {
    await whileSignedIn(send)
  } catch (failure) {
    if (isRefusal(failure)) throw failure
    inDoubt.add(name)
    if (!(await lookAfter(failure as object))) throw failure
    return
  }
  // an earlier try, which goes on looking, may have found it before this answer
  if (inDoubt.delete(name) || !wasInDoubt) await whileSignedIn(finish)
}
