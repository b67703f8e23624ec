/*
 * Checks that a query for tasks is held back while a completing mutation is under way, and let
 * through once that mutation has failed or the link's patience is over. The server link answers
 * nothing by itself, so the length of `replies` tells how many operations have got past
 * `completionLink`.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client'
import { Subject } from 'rxjs'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { GET_TASKS_ASSIGNED_TO_ME } from '~/graphql/gql/src/dashboards/query/getTasksAssignedToMe'
import { GET_TASKS_CREATED_BY_ME } from '~/graphql/gql/src/dashboards/query/getTasksCreatedByMe'
import { PUBLISH_POST } from '~/graphql/gql/src/posts/mutation/publishPost'
import { completionLink } from './completionLink'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test.each(['fails', 'is never answered'])('tasks wait for the completion of one, also where that %s', (outcome) => {
  const replies: Subject<ApolloLink.Result>[] = []
  const server = new ApolloLink(() => {
    replies.push(new Subject())
    return replies.at(-1)!
  })
  const client = new ApolloClient({ cache: new InMemoryCache(), link: ApolloLink.from([completionLink, server]) })
  client.mutate({ mutation: PUBLISH_POST, variables: { input: {} as never } }).catch(() => {})
  client.query({ query: GET_TASKS_ASSIGNED_TO_ME, variables: { input: {} } }).catch(() => {})
  // One second short of the ten that the link waits at most: only the mutation has reached the
  // server.
  vi.advanceTimersByTime(9000)
  expect(replies).toHaveLength(1)
  if (outcome === 'fails') replies[0]!.error(new Error('refused'))
  else vi.advanceTimersByTime(2000)
  expect(replies).toHaveLength(2)
  // The count is back at zero, so this query goes out without the clock moving.
  client.query({ query: GET_TASKS_CREATED_BY_ME, variables: { input: {} } }).catch(() => {})
  expect(replies).toHaveLength(3)
})
