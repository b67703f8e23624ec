// The AppSync maker's own simulator, with one kind of record: notes. Takes a port, or finds one.
import appSync from 'amplify-appsync-simulator'

const [port] = process.argv.slice(2).map(Number)
const simulator = new appSync.AmplifyAppSyncSimulator({ port })
const notes = { kind: 'UNIT', dataSourceName: 'none', responseMappingTemplate: '$util.toJson($ctx.result)' }
const answer = (payload) => `{ "version": "2018-05-29", "payload": ${payload} }`
simulator.init({
  schema: {
    content: `
      type Note { id: ID! meta: AWSJSON }
      type Query { sessionKey: String }
      type Mutation { addNote(id: ID!, meta: AWSJSON): Note }
      type Subscription { noteAdded: Note @aws_subscribe(mutations: ["addNote"]) }`,
  },
  resolvers: [
    {
      ...notes,
      typeName: 'Query',
      fieldName: 'sessionKey',
      requestMappingTemplate: answer('$util.toJson($ctx.request.headers.get("x-vexlo-session-key"))'),
    },
    { ...notes, typeName: 'Mutation', fieldName: 'addNote', requestMappingTemplate: answer('$util.toJson($ctx.args)') },
  ],
  dataSources: [{ type: 'NONE', name: 'none' }],
  appSync: {
    name: 'peer',
    defaultAuthenticationType: { authenticationType: 'API_KEY' },
    apiKey: 'da2-peer',
    additionalAuthenticationProviders: [],
  },
})

// The service takes a connection's key as a subprotocol; its simulator knows only the older way, in the address.
simulator._server._httpServer.prependListener('upgrade', (request) => {
  const [, header] = /header-([\w-]+)/.exec(request.headers['sec-websocket-protocol'] ?? '') ?? []
  if (!header) return
  const key = encodeURIComponent(Buffer.from(header, 'base64url').toString('base64'))
  request.headers['sec-websocket-protocol'] = 'graphql-ws'
  request.url = `/graphql?header=${key}&payload=e30%3D`
})
await simulator.start()
process.send(Number(new URL(simulator.url.graphql ?? simulator.url).port))
