import { isPutOff } from 'kits/http/HttpError'
import { fetchAsMember } from '~/_helpers/fetchAsMember'
import { untilReturn } from './untilReturn'

/**
 * `fetch` for the HTTP links. They overlook the status of whatever comes as `application/graphql-response+json`, and would
 * take a server that is in trouble, or has too much to do, for one that refuses.
 */
export async function fetchAnswer(address: RequestInfo | URL, request?: RequestInit): Promise<Response> {
  const asked = fetchAsMember(address, request)
  const answer = await (request?.keepalive ? untilReturn(asked) : asked)
  const { status, body } = answer
  return status >= 500 || isPutOff(status) ? new Response(body, { status }) : answer
}
