import { ApolloLink } from '@apollo/client'
import { getMainDefinition, isQueryOperation } from '@apollo/client/utilities'
import { memoize } from 'es-toolkit'
import { isNil } from 'es-toolkit/predicate'
import { type DocumentNode, type GraphQLFormattedError, Kind, type SelectionSetNode } from 'graphql'
import { map } from 'rxjs'

/** What is asked of a record: its id, and the records within it by their fields. JSON values are none. */
interface Question {
  hasId: boolean
  records: Map<string, Question>
}
/** All records have ids, but for the readers of a private post who are known by their address only. */
const MAY_LACK_IDS = 'privatePostRecipients'

const nothing = (): Question => ({ hasId: false, records: new Map() })

const questionOf = memoize((document: DocumentNode): Question => {
  const fragments = new Map(
    document.definitions.flatMap((each) =>
      each.kind === Kind.FRAGMENT_DEFINITION ? [[each.name.value, each.selectionSet]] : [],
    ),
  )
  const add = (question: Question, { selections }: SelectionSetNode): Question => {
    for (const selection of selections) {
      if (selection.kind === Kind.FRAGMENT_SPREAD) add(question, fragments.get(selection.name.value)!)
      else if (selection.kind === Kind.INLINE_FRAGMENT) add(question, selection.selectionSet)
      else {
        const name = (selection.alias ?? selection.name).value
        if (name === 'id') question.hasId = true
        if (selection.selectionSet) {
          const record = add(question.records.get(name) ?? nothing(), selection.selectionSet)
          if (selection.name.value === MAY_LACK_IDS) record.hasId = false
          question.records.set(name, record)
        }
      }
    }
    return question
  }
  return add(nothing(), getMainDefinition(document).selectionSet)
})

type Entry = { __typename?: string; id?: unknown } | null

const isOdd = (entry: Entry, { hasId }: Question) => !entry || (hasId && !!entry.__typename && isNil(entry.id))

/** In place: nobody else holds the answer yet. */
function leaveOutOddEntries(answer: unknown, question: Question) {
  if (Array.isArray(answer)) {
    for (let at = answer.length - 1; at >= 0; at--)
      if (isOdd(answer[at], question)) answer.splice(at, 1)
      else leaveOutOddEntries(answer[at], question)
  } else if (answer)
    for (const [field, part] of question.records) leaveOutOddEntries((answer as Record<string, unknown>)[field], part)
}

/**
 * Leaves out the one entry that the server failed to read, and with it the failure. Where several failed, or the only one,
 * the list has failed. So has a record with such a list, and one whose entries have no ids, such as a film's chapters: saved
 * without the entry, it would lose it for good.
 */
function withoutFailedEntry(answer: ApolloLink.Result): ApolloLink.Result {
  const { errors = [], ...rest } = answer
  const path = errors[0]?.path ?? []
  const place = path.slice(0, path.findIndex(Number.isInteger) + 1)
  const isAboutEntry = ({ path }: GraphQLFormattedError) => String(path?.slice(0, place.length)) === String(place)
  // biome-ignore lint/suspicious/noExplicitAny: the path says what it holds
  let list: any = rest.data
  for (const step of place.slice(0, -1)) {
    list = list?.[step]
    if (list?.id) return answer
  }
  const at = Number(place.at(-1))
  const hasOthers = Array.isArray(list) && list.some((entry, index) => index !== at && entry?.id)
  if (!hasOthers || !errors.every(isAboutEntry)) return answer
  list[at] = null
  return rest
}

/**
 * Screens count on lists of records. An entry that is null, or has no id, costs its own row alone: servers send such ones
 * for what is gone or broken.
 */
export const oddEntriesLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    map((answer) => {
      const read = answer.errors?.length && isQueryOperation(operation.query) ? withoutFailedEntry(answer) : answer
      leaveOutOddEntries(read.data, questionOf(operation.query))
      return read
    }),
  ),
)
