// A server of the time when the older websocket subprotocol was the only one. Takes a port, or finds one.
import { createServer } from 'node:http'
import { buildSchema, execute, subscribe } from 'graphql'
import { SubscriptionServer } from 'subscriptions-transport-ws'

const schema = buildSchema(`
  type Query { sum(a: Int!, b: Int!): Int }
  type Subscription { countTo(last: Int!): Int, ticks: Int }
`)
async function* countTo({ last }) {
  for (let count = 1; count <= last; count++) yield { countTo: count }
}
async function* ticks() {
  for (let tick = 1; ; tick++) {
    await new Promise((done) => setTimeout(done, 50))
    yield { ticks: tick }
  }
}
const server = createServer()
SubscriptionServer.create(
  {
    schema,
    execute,
    subscribe,
    rootValue: { sum: ({ a, b }) => a + b, countTo, ticks },
    keepAlive: 50,
    onConnect: (parameters) => Boolean(parameters['x-vexlo-session-key']),
  },
  { server, path: '/graphql' },
)
server.listen(Number(process.argv[2] ?? 0), '127.0.0.1', () => process.send(server.address().port))
