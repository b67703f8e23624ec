import { connectPage, sendFrameTo } from 'kits/connected-pages/connectedPages'
import { HttpError } from 'kits/http/HttpError'
import { isNativeShell } from 'kits/session-native/nativeShell'
import { getRestClient } from '~/_helpers/getRestClient'
import { parseWebAddress } from '~/_helpers/parseWebAddress'

export { getPluginUrl } from '~/_helpers/getPluginUrl'

/** Pages of this machine, as in development, seldom have a certificate, and nobody listens on the way. */
const isOnThisMachine = ({ hostname }: URL) => ['localhost', '127.0.0.1', '[::1]'].includes(hostname)

/** Nobody can guess it, or a frame in a text or another site's window that bears the name could get the form. */
function giveOwnName(page: Window) {
  page.name = `brevanto-link-${crypto.randomUUID()}`
  return page.name
}

/** The name of a new window: the client could not hear one that the form itself opens as "_blank". */
function openWindow(address: string) {
  const page = window.open('', '_blank')
  if (!page) return undefined
  connectPage({ window: page, address })
  return giveOwnName(page)
}

interface PostLink {
  /** The name of a frame; a new window without it. */
  target?: string
  postUrl: string
  postParams?: Record<string, unknown> | null
  submitType?: string | null
}

/** Opens an address by submitting a form to it. False when the browser holds the new window back. */
export function openPostLink({ target = '_blank', postUrl, postParams, submitType }: PostLink) {
  const url = parseWebAddress(postUrl)
  if (!url) throw new Error('The link has no web address')
  if (!isOnThisMachine(url)) url.protocol = 'https:'

  const frame = sendFrameTo(target, url.href)
  const isApart = target === '_blank' && !isNativeShell()
  const name = frame ? giveOwnName(frame) : isApart ? openWindow(url.href) : target
  if (!name) return false

  const form = document.createElement('form')
  Object.assign(form, { hidden: true, action: url.href, method: submitType || 'GET', target: name })
  const fields = new Map(Object.entries(postParams ?? {}))
  // A form sent by GET drops the query of its address.
  const query = form.method === 'get' ? [...url.searchParams].filter(([field]) => !fields.has(field)) : []
  // Text fields take the line breaks out of a value, as some servers wrap their tickets.
  for (const [field, value] of [...query, ...fields])
    form.append(Object.assign(document.createElement('input'), { type: 'text', name: field, value: `${value ?? ''}` }))
  document.body.append(form)
  HTMLFormElement.prototype.submit.call(form) // a field may be called "submit"
  form.remove()
  if (frame) frame.name = target
  return true
}

const NO_ANSWER = 'Unable to authenticate'

interface SSOLink extends Pick<PostLink, 'target' | 'submitType'> {
  src: string
  /** Asked when the answer has come: whoever wanted the page may have gone on. */
  isStillWanted?: () => boolean
}

/**
 * Has the server vouch for the member, then opens the page that it names. Fails when the server doesn't; false when the
 * page didn't open for another reason.
 */
export async function openSSOLink({ target, src, submitType, isStillWanted = () => true }: SSOLink) {
  const answer = await getRestClient()
    .get(src)
    .catch((error) => {
      throw error instanceof HttpError && error.status ? error : new Error(NO_ANSWER)
    })
  if (!answer?.url) throw new Error(NO_ANSWER)
  const { url: postUrl, post_params: postParams } = answer
  return isStillWanted() && openPostLink({ target, postUrl, postParams, submitType })
}
