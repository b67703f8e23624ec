/*
 * Puts a whole sample tenant together and returns it as one object. One context with data, events
 * and sessions is shared by the resolvers, the REST handler and the sockets, so a change through
 * one is seen by the others. Operations over HTTP and those given to execute end in run, which
 * brings the data up to date before GraphQL reads it. The controls come before that and can delay
 * an operation or answer in its place.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { type GraphQLSchema, graphql } from 'graphql'
import { withAppSync } from './appSync.ts'
import { changeSettings } from './changeSettings.ts'
import type { GraphQLRequest, TenantContext } from './context.ts'
import { createControl } from './control.ts'
import { createData, type Data } from './data/data.ts'
import { createEvents } from './events.ts'
import { helpDeskPages } from './helpDeskPages.ts'
import { createIdentityProvider } from './identityProvider.ts'
import { mailDesigner } from './mailDesigner.ts'
import { createMeetings } from './meetings.ts'
import { createOutsideScripts } from './outsideScripts.ts'
import { createPluginPages } from './pluginPages.ts'
import { settleGroups } from './resolvers/members/groupMembership.ts'
import type { Reader } from './resolvers/members/seenMember.ts'
import { publishWhatIsDue } from './resolvers/postWriting/publishWhatIsDue.ts'
import { resolvers } from './resolvers/resolvers.ts'
import { createRequestHandler } from './rest/handler.ts'
import { schemaNow } from './schema.ts'
import { createSessions } from './sessions.ts'
import { createSignInPlugin } from './signInPlugin.ts'
import { createSockets } from './sockets.ts'

/** A sample tenant with data of its own: REST, GraphQL over HTTP, and websockets. */
export function createTenant(origin = 'http://localhost:8080') {
  const schema = schemaNow()
  const control = createControl()
  const context: TenantContext = {
    ordered: control.ordered,
    data: createData(origin),
    events: createEvents(),
    sessions: createSessions(origin),
    identityProvider: createIdentityProvider(origin),
    meetings: createMeetings(),
    pluginPages: createPluginPages(origin),
  }
  // Groups are settled once before anybody can read, as callers may look into the data without
  // running an operation.
  settleGroups(context)
  const subscriptions = Object.keys(schema.getSubscriptionType()?.getFields() ?? {})
  // Subscriptions come last and would replace resolvers of the same name.
  const rootValue = {
    ...resolvers(context),
    ...Object.fromEntries(subscriptions.map((field) => [field, context.events.subscribe(field)])),
  }

  // Runs one operation as the given member. Without one it returns an error in the form of a
  // GraphQL answer instead of throwing, so transports can pass it on. Another schema can be given,
  // but the root value stays the same.
  async function run(request: GraphQLRequest, userId: number | undefined, over: GraphQLSchema = schema) {
    if (userId === undefined)
      return { errors: [{ message: 'Not signed in', extensions: { code: 'UNAUTHENTICATED' } }], data: null }
    // Goes first, so that a post whose time has come is already in the answer to this very
    // request.
    publishWhatIsDue(context)
    settleGroups(context) // events may have ended since, and not all changes come by GraphQL
    const answer = await graphql({
      schema: over,
      source: request.query,
      rootValue,
      contextValue: { userId, data: context.data } satisfies Reader,
      variableValues: request.variables,
      operationName: request.operationName,
    })
    // A mutation may change what groups depend on, so they are settled again before the answer
    // leaves. Queries skip this.
    if (/^\s*mutation\b/.test(request.query)) settleGroups(context)
    return answer
  }

  const handle = createRequestHandler(context, control, run)
  const signInPlugin = createSignInPlugin(context.data, context.sessions)
  const outsideScripts = createOutsideScripts()

  return withAppSync({
    ...context,
    ...control,
    rootValue,
    signInPlugin,
    outsideScripts,
    /** Answers a request, or returns false when its path belongs to the client's own files. */
    async handle(req: IncomingMessage, res: ServerResponse) {
      // The first that claims the address gets the request. isOwn is called without its object, so
      // it must not rely on this.
      const otherHost = [
        context.identityProvider,
        context.pluginPages,
        signInPlugin,
        mailDesigner,
        helpDeskPages,
        outsideScripts,
      ].find(({ isOwn }) => isOwn(req.url))
      // This is the request handler made above, not the method around it, which would call itself
      // without end.
      if (!otherHost) return handle(req, res)
      await otherHost.handle(req, res)
      return true
    },
    /** Runs one operation as the controls say, else for real: for callers that bring a transport of their own. */
    async execute(request: GraphQLRequest, userId: number | undefined, over?: GraphQLSchema) {
      // Waits for the controls, which know an operation by its name; one without a name goes by an
      // empty text. A body from them is the answer, and nothing is run.
      const { body } = await control.ordered(request.operationName ?? '')
      return body ?? run(request, userId, over)
    },
    ...createSockets(context, control, rootValue),
    setStrict(strict: boolean) {
      context.data.strict = strict
    },
    changeSettings: (change: Partial<Data['appSettings']>) => changeSettings(context, change),
    /** From now on the streams of films refuse all addresses that they have handed out. */
    expireStreams() {
      // Empties the sets in place, so films keep them and can hand out new addresses.
      for (const { tokens } of context.data.films.values()) tokens.clear()
    },
  })
}
/**
 * Taken from the function, so it follows whatever createTenant returns.
 */
export type Tenant = ReturnType<typeof createTenant>
