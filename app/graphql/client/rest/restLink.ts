/*
 * Answers GraphQL operations from REST endpoints. The link picks the root fields that carry the
 * directive, and `ask` turns each into a request, reads the answer through its endpoint's
 * transformer and gives it a type name. The results are joined into one `data` object under the
 * names the query uses. Operations without such fields go on to the next link.
 */
import { ApolloLink, Observable } from '@apollo/client'
import { getMainDefinition } from '@apollo/client/utilities'
import { type DirectiveNode, type DocumentNode, type FieldNode, Kind, valueFromASTUntyped } from 'graphql'
import { HttpError } from 'kits/http/HttpError'
import { getMainDomain } from 'kits/session-native/mainDomain'
import { getSessionHeaders } from 'kits/session-native/sessionHeaders'
import { fetchAsMember } from '~/_helpers/fetchAsMember'
import { checkFor200ErrorResponse } from './checkFor200ErrorResponse'
import { type RestEndpoint, restEndpoints } from './restEndpoints'

type Values = Record<string, unknown>

/**
 * Walks the dotted path: `data.rooms` takes `res.data.rooms`. An empty path splits into one empty
 * key, which leaves the value as it is. Where the path leads to nothing, the whole answer is
 * returned.
 */
const readAnswer =
  ({ responseDataPath }: RestEndpoint) =>
  async (response: Response): Promise<unknown> => {
    const res = await response.json()
    checkFor200ErrorResponse({ res })
    const found = responseDataPath.split('.').reduce((value, key) => (key ? value?.[key] : value), res)
    return found ?? res
  }

/** Each endpoint's address and how its answers are read. */
export const endpoints = Object.fromEntries(
  Object.entries(restEndpoints).map(([name, endpoint]) => [
    name,
    {
      // A function, since the main domain is to be read at each request and not once when the
      // module loads.
      address: () => getMainDomain() + endpoint.basePath,
      responseTransformer: endpoint.responseTransformer ?? readAnswer(endpoint),
    },
  ]),
)

export const customFetch = (address: string, request: RequestInit = {}) =>
  fetchAsMember(address, {
    ...request,
    headers: { ...(request.headers as Record<string, string>), ...getSessionHeaders() },
  })

const argumentsOf = (node: FieldNode | DirectiveNode, variables: Values): Values =>
  Object.fromEntries(
    (node.arguments ?? []).map(({ name, value }) => [name.value, valueFromASTUntyped(value, variables)]),
  )

/**
 * Looks at fields written directly at the root of the operation; a field within a fragment is not
 * found.
 */
const restFields = (document: DocumentNode) =>
  getMainDefinition(document).selectionSet.selections.flatMap((field) => {
    const directive = field.kind === Kind.FIELD && field.directives?.find(({ name }) => name.value === 'rest')
    return directive ? [{ field, directive }] : []
  })

async function ask(field: FieldNode, directive: DirectiveNode, variables: Values) {
  const {
    type,
    path = '',
    method = 'GET',
    endpoint = 'base',
  } = argumentsOf(directive, variables) as Record<string, string>
  const args = argumentsOf(field, variables)
  const { address, responseTransformer } = endpoints[endpoint]!
  // Values are encoded, so `a&b=c` becomes `a%26b%3Dc`; an argument that is null or absent leaves
  // an empty string.
  const route = path.replace(/\{args\.(\w+)\}/g, (_, name) => encodeURIComponent(String(args[name] ?? '')))
  const body =
    method === 'GET' ? {} : { body: JSON.stringify(args.input), headers: { 'Content-Type': 'application/json' } }
  const response = await customFetch(address() + route, { method, ...body })
  // Has to come before the answer is read, as the body of a failed request need not be JSON.
  if (!response.ok) throw new HttpError(`The server answered with status ${response.status}`, response.status)
  const answer = await responseTransformer(response)
  // An answer's own `__typename` wins over the directive's `type`, as it is spread later. Null and
  // plain values stay as they are, and a list has its entries named one by one.
  const named = (value: unknown) => (value && typeof value === 'object' ? { __typename: type, ...value } : value)
  return [field.alias?.value ?? field.name.value, Array.isArray(answer) ? answer.map(named) : named(answer)]
}

/**
 * Answers operations whose root fields say `@rest(type: "Room", path: "/rooms/{args.id}")` from the main domain's REST
 * endpoints; `method` and `endpoint` may be named too, and other methods than GET send the argument `input`.
 */
export const restLink = new ApolloLink((operation, forward) => {
  const fields = restFields(operation.query)
  // One field with the directive is enough to keep the whole operation here; it is then not
  // forwarded.
  if (!fields.length) return forward(operation)
  return new Observable((observer) => {
    // The fields are asked for at the same time, and the first failure fails the operation as a
    // whole.
    Promise.all(fields.map(({ field, directive }) => ask(field, directive, operation.variables)))
      .then((answers) => {
        observer.next({ data: Object.fromEntries(answers) })
        observer.complete()
      })
      .catch((error) => observer.error(error))
  })
})
