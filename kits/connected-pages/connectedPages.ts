import { haveSameOrigin } from 'kits/session-native/addresses'
import { openExternal } from 'kits/session-native/NativeContext/openExternal'
import { isNativeShell } from 'kits/session-native/nativeShell'

interface ConnectedPage {
  window: Window
  /** Where the client has sent the window. A page that has taken its place from elsewhere isn't heard. */
  address: string
  /** A frame's, by which a form can be sent to it. */
  name?: string
}

/** Whoever stands here is obeyed. Frames in stored texts, players and all others never do. */
let pages: ConnectedPage[] = []

/** Lets a page speak to the client until the returned function is called. Frames enter by `ConnectedFrame`. */
export function connectPage(page: ConnectedPage) {
  pages = [...pages.filter(({ window }) => !window.closed), page]
  return () => {
    pages = pages.filter((other) => other !== page)
  }
}

/** Windows that a member has opened outlast their session, and would speak to the next member's client. */
export function disconnectPages() {
  pages = []
}

/** Notes the address of a form that is about to fill the frame of this name, and returns the frame's window. */
export function sendFrameTo(name: string, address: string) {
  const frame = pages.findLast((page) => page.name === name)
  if (frame) frame.address = address
  return frame?.window
}

/**
 * Opens a page outside the client that may speak to it, so only one that an administrator has chosen. False when the
 * browser holds new windows back, as it does while nobody has clicked.
 */
export function openConnectedPage(address: string) {
  if (isNativeShell()) {
    openExternal(address)
    return true
  }
  const page = window.open(address, '_blank')
  if (page) connectPage({ window: page, address })
  return page !== null
}

/** The address that the client gave the sender of a message; nothing for all whom it doesn't listen to. */
export function senderAddress({ source, origin }: MessageEvent) {
  if (origin === 'null') return undefined // as of any page in a sandbox
  return pages.find(({ window, address }) => window === source && haveSameOrigin(address, origin))?.address
}

/**
 * Repeats what a page has said in a window that isn't connected, as if it came from the frame that shows the same address
 * here. Once that frame is gone, the member is at something else, which the page knows nothing of.
 */
export function handOn(data: object, { address, origin }: Pick<MessageEvent, 'origin'> & { address: string }) {
  const source = pages.find((page) => page.address === address)?.window
  if (source) window.dispatchEvent(new MessageEvent('message', { data, origin, source }))
}
