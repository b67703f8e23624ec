import { CombinedGraphQLErrors, ServerError } from '@apollo/client'
import type { GraphQLFormattedError } from 'graphql'
import { HttpError, isRefusedBy } from 'kits/http/HttpError'
import { isSessionDead } from 'kits/session-native/deadSession'
import { isPhrase, ownWords } from 'kits/settings-theme/failureText'
import { PhraseError } from '~/_translate/PhraseError'
import type { Phrase } from '~/_translate/useTranslate'
import { errorsOf, statusOf } from './errorsOf'

const UNREACHABLE = {
  id: 'failure_unreachable',
  defaultText: 'The server can’t be reached. Please check your connection and try again.',
}
const SERVER = {
  id: 'failure_of_server',
  defaultText: 'The server has a problem at the moment. Please try again later.',
}
const REFUSED = { id: 'failure_refused', defaultText: 'The server has refused this. Trying again won’t help.' }
const SIGNED_OUT = { id: 'failure_signed_out', defaultText: 'Your session has ended. Please sign in again.' }
const CLIENT = { id: 'failure_of_page', defaultText: 'Something went wrong. Please reload the page and try again.' }

export const GONE = { id: 'err_removed', defaultText: 'This is gone, or not open to you.' }

/** What servers say of a room that is gone, or closed to the member: these words are for clients. */
export const ROOM_GONE = 'Room Not found or unauthorized'

/** For answers that lack what they were asked for. */
export const createServerFailure = () => new PhraseError(SERVER.id, SERVER.defaultText)

/** How browsers and sockets say that no answer came. */
const noAnswer = /failed to fetch|load failed|network ?error|socket closed|fetch failed|network connection was lost/i
export const isLineLost = (failure: unknown) => noAnswer.test(`${failure}`)

/**
 * What servers let through of their own failures: names of errors, lines of GraphQL, of runtimes and of pages. Their codes
 * tell nothing: many servers give the one of an internal error to all that a resolver throws, words for members included.
 */
const engineering = [
  /\b[A-Z]\w*(Error|Exception)\b|\b(ECONN[A-Z]+|ETIMEDOUT|ENOTFOUND|EAI_AGAIN|EPIPE)\b/,
  /graphql|internal server error|status code \d{3}|socket hang up|(task|execution|request|query) timed out|^\d{3}: |<(!doctype|html)\b/i,
  /^(syntax error|unexpected (token|end)|cannot (query field|return null for|read propert|set propert)|variable "\$)/i,
  / is not (a function|defined|iterable)\b/,
]

/** What a resolver says to members. Whatever fails before one runs has no path, but a place in the query. */
const isForMembers = ({ message, path, locations }: GraphQLFormattedError) =>
  !!message && (!!path || !locations?.length) && !engineering.some((pattern) => pattern.test(message))

/** What the server has said to the member: the reasons of a refusal. Its own breakdowns are none. */
export const refusalOf = (failure: unknown) =>
  errorsOf(failure)
    .filter(isForMembers)
    .map(({ message }) => message)

/**
 * For a read: what was asked for is gone, or closed to the member, as some servers say by refusing it. In a session that has
 * ended they refuse everything.
 */
export const isReadRefused = (failure: unknown) => refusalOf(failure).length > 0 && !isSessionDead()

/** An answer without the record that was to be changed, which is how some servers refuse. */
class EmptyAnswer extends PhraseError {}
export const createRefusal = () => new EmptyAnswer('change_refused', 'The server has refused this change')

/** Whether the server has said no. After any other failure nobody knows whether it has done what it was asked for. */
export const isRefusal = (failure: unknown) => failure instanceof EmptyAnswer || isClearRefusal(failure)

/**
 * Whether the server has said no beyond doubt, for who can look: without the record in its answer it may have done it all the
 * same, and only fail to say what came of it.
 */
export const isClearRefusal = (failure: unknown) => refusalOf(failure).length > 0 || isRefusedBy(statusOf(failure))

/** Takes the place of such a failure while the server can't be asked, either. Whoever says so looks before the next try. */
export const inDoubt = new PhraseError(
  'in_doubt',
  'The connection was lost, and it isn’t clear yet whether this has arrived. Please try again: nothing is sent twice.',
)

const ofStatus = (status?: number) => {
  if (!status) return UNREACHABLE
  if (status === 401) return SIGNED_OUT
  return isRefusedBy(status) ? REFUSED : SERVER
}

/** What many servers put where a reason belongs: markup, a code, or the name of the status. */
const noReason =
  /<\/?[a-z][^>]*>|^\S*$|^(bad request|not found|method not allowed|not acceptable|(payload|content|request entity) too large|unsupported media type|unprocessable (entity|content))\.?$/i

/** Other servers than GraphQL's say why in `error`. */
function phraseOf({ status, data }: HttpError) {
  const phrase = ofStatus(status)
  const message = (data as { error?: unknown } | null | undefined)?.error
  const isReason = typeof message === 'string' && isForMembers({ message }) && !noReason.test(message.trim())
  return phrase === REFUSED && isReason ? message : phrase
}

/** Texts of this client are for members. Phone shells fail with records and exceptions, which aren't. */
function phraseOfOther(failure: unknown) {
  const message = ownWords(failure)
  return message !== String({}) && isForMembers({ message }) ? message : CLIENT
}

/** A failure of the line or of machinery in the words of members; others speak for themselves, by the returned text. */
export function failurePhrase(failure: unknown): Phrase | string {
  const phrase = findPhrase(failure)
  return phrase === ROOM_GONE ? GONE : phrase
}

function findPhrase(failure: unknown): Phrase | string {
  if (isPhrase(failure)) return failure
  const words = refusalOf(failure)
  if (words.length) return words.join('\n')
  if (errorsOf(failure).length || CombinedGraphQLErrors.is(failure)) return SERVER
  if (ServerError.is(failure)) return ofStatus(failure.statusCode)
  if (failure instanceof HttpError) return phraseOf(failure)
  if (!(failure instanceof Error)) return phraseOfOther(failure)
  if (noAnswer.test(failure.message)) return UNREACHABLE
  if (failure.name === 'ServerParseError' || failure.name === 'SyntaxError') return SERVER
  return failure.name === 'Error' ? failure.message : CLIENT
}
