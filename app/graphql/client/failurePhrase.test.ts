/*
 * Checks which words `failurePhrase` finds for a failure. The first table holds failures that are
 * told by a phrase of the client, and compares its `id` alone; the second holds texts meant for
 * members, which must come back unchanged as plain strings.
 */
import { CombinedGraphQLErrors, ServerError } from '@apollo/client'
import type { GraphQLFormattedError } from 'graphql'
import { HttpError } from 'kits/http/HttpError'
import { breakdown } from 'kits/settings-theme/failureText'
import { expect, test } from 'vitest'
import { failurePhrase } from './failurePhrase'

const answer = (...errors: GraphQLFormattedError[]) => new CombinedGraphQLErrors({ errors })
/**
 * The path marks an error as one that a resolver has raised. With `locations` and no path it would
 * count as a fault of the query, and its message would be withheld.
 */
const spoken = (message: string, code?: string) => answer({ message, path: ['publishPost'], extensions: { code } })
/**
 * The default body holds no GraphQL errors, so the status alone decides, unless a case passes a
 * body of its own.
 */
const status = (code: number, bodyText = '<html>') =>
  new ServerError('Response not successful', { response: new Response(null, { status: code }), bodyText })

// An `HttpError` without a status counts as no answer at all, whatever its message. With status
// 400 the `error` in its data is tried as a reason first: `invalid_file` is a single word without
// a space, and `TypeError: none` names an error of a runtime, so both fall back to the phrase for
// a refusal. The text about a room is the one sentence of a server that is exchanged for a phrase,
// be it in a GraphQL error or a bare string.
test.each<[unknown, string]>([
  // as browsers and sockets say it
  [new TypeError('Failed to fetch'), 'failure_unreachable'],
  [new TypeError('Load failed'), 'failure_unreachable'],
  [new TypeError('NetworkError when attempting to fetch resource.'), 'failure_unreachable'],
  [new Error('Socket closed with event 1006'), 'failure_unreachable'],
  [new HttpError('Failed to fetch'), 'failure_unreachable'],
  // the server's machinery
  [status(503), 'failure_of_server'],
  [status(429), 'failure_of_server'],
  [status(413), 'failure_refused'],
  [new HttpError('Request failed with status code 502', 502), 'failure_of_server'],
  [new SyntaxError("Unexpected token '<'"), 'failure_of_server'],
  [spoken('Internal server error'), 'failure_of_server'],
  [spoken("Cannot read properties of null (reading 'id')"), 'failure_of_server'],
  [spoken('connect ECONNREFUSED 10.0.0.7:5432'), 'failure_of_server'],
  [spoken('SequelizeDatabaseError: relation "posts" does not exist'), 'failure_of_server'],
  [spoken('Cannot return null for non-nullable field Post.id.'), 'failure_of_server'],
  [answer({ message: 'Field "id" is missing', locations: [{ line: 1, column: 2 }] }), 'failure_of_server'],
  [new HttpError('The session has ended', 401), 'failure_signed_out'],
  [new HttpError('Request failed', 401, { error: 'Not signed in' }), 'failure_signed_out'],
  [new HttpError('Request failed', 400, { error: 'TypeError: none' }), 'failure_refused'],
  ...['Bad Request', 'invalid_file', '<p>You may <b>not</b></p>'].map((error): [unknown, string] => [
    new HttpError('Request failed', 400, { error }),
    'failure_refused',
  ]),
  // what servers say to clients
  [spoken('Room Not found or unauthorized'), 'err_removed'],
  ['Room Not found or unauthorized', 'err_removed'],
  // a phone shell
  [{ code: 3, http_status: 400 }, 'failure_of_page'],
  ['java.io.FileNotFoundException: https://tenant.example/datasets/1', 'failure_of_page'],
  // the page itself
  [breakdown, 'part_broken'],
  [new TypeError('post is undefined'), 'failure_of_page'],
])('%s is told by the phrase %s', (failure, id) => expect(failurePhrase(failure)).toMatchObject({ id }))

// The code `INTERNAL_SERVER_ERROR` doesn't matter, since only the message is judged. A status of
// 403 gives way to the errors in its body. Of two messages the one from the machinery is dropped,
// so `The room is closed` stands alone, without a line break.
test.each([
  [spoken('This event is full.', 'INTERNAL_SERVER_ERROR'), 'This event is full.'],
  [spoken('Error: the EVENT needs a "Title".'), 'Error: the EVENT needs a "Title".'],
  [status(403, JSON.stringify({ errors: [{ message: 'Only owners may do this' }] })), 'Only owners may do this'],
  [new HttpError('Request failed', 400, { error: 'Not in this form' }), 'Not in this form'],
  [answer({ message: 'Internal server error' }, { message: 'The room is closed' }), 'The room is closed'],
  [new Error('Too large'), 'Too large'],
  [{ message: 'Required' }, 'Required'],
  ['No seat left', 'No seat left'],
])('what is meant for members stays: %s', (failure, text) => expect(failurePhrase(failure)).toBe(text))
