/*
 * Shows a form for the data of a SAML identity provider and stores what it sends. Both routes
 * share one path and find the server by the id in it, among servers of type `saml20sp` only.
 * Storing also needs the support account, recognised by cookies, and a request that comes from the
 * tenant's own origin.
 */
import type { TenantContext } from '../context.ts'
import { json } from '../http.ts'
import { findMember, isSupport } from '../resolvers/accountRights.ts'
import { sendPage } from '../sendPage.ts'
import type { Exchange, Route } from './routes.ts'

const path = /^\/metadata\/\d+\/samlsp$/

/**
 * Each name serves as label, as name of the input and as key in the posted body. The order matters
 * too, as the values are unpacked by position when the form arrives.
 */
const fields = ['Entity id', 'Sign-on address', 'Sign-out address', 'Certificate'] as const

/** Where the data of an outside provider are entered, once a SAML server is there. */
export const signInServers = ({ data, sessions }: TenantContext): Route[] => {
  // The whole path is compared with one built from the id, so `/metadata/07/samlsp` does not find
  // server 7.
  const find = ({ url }: Exchange) =>
    data.settings.externalSync.authSettings.find(
      ({ id, type }) => type === 'saml20sp' && url.pathname === `/metadata/${id}/samlsp`,
    )
  const refuse = ({ res }: Exchange) => json(res, { error: 'There is no such sign-in server' }, 404)
  return [
    {
      method: 'GET',
      path,
      answer(exchange) {
        if (!find(exchange)) return refuse(exchange)
        const inputs = fields.map((name) => `<label>${name} <input name="${name}" required></label>`).join('')
        sendPage(
          exchange.res,
          'Harbour ID',
          `<p>You find these in the settings of your sign-in server.</p><form method="post">${inputs}<button>Send</button></form>`,
        )
      },
    },
    {
      method: 'POST',
      path,
      answer(exchange) {
        const { req, res, body } = exchange
        // the page is opened by itself, so that the keys come as cookies
        const keys = Object.fromEntries(new URLSearchParams(req.headers.cookie?.replaceAll('; ', '&')))
        // Sessions are looked up by headers, so the values of the two cookies are passed under the
        // headers' names.
        const userId = sessions.userOf({
          'x-vexlo-session-key': keys.session_key,
          'x-vexlo-shared-key': keys.shared_key,
        })
        // Browsers may send cookies along with forms from other sites, hence the comparison of the
        // origin as well.
        if (!userId || !isSupport(findMember(data, userId)) || req.headers.origin !== data.origin)
          return json(res, { error: 'Only the support account may do this' }, 403)
        const server = find(exchange)
        if (!server) return refuse(exchange)
        const [entityId, signOn, logout, x509cert] = fields.map((name) => body[name])
        const idp = {
          entityId,
          singleSignOnService: { url: signOn, binding: 'HTTP-Redirect' },
          singleLogoutService: { url: logout, binding: 'HTTP-Redirect' },
          x509cert,
        }
        // Other properties of the server stay, while an earlier `idp` is replaced as a whole.
        server.typeSpecificProps = { ...server.typeSpecificProps, idp }
        sendPage(res, 'Harbour ID', '<p>Thank you. Members can sign in now.</p>')
      },
    },
  ]
}
