import { handleGetDeviceInfo } from './handelGetDeviceInfo'
import { handleGetItem } from './handleGetItem'
import { handleInAppBrowserOpen } from './handleInAppBrowserOpen'
import { handelOpenSystemFile } from './handleOpenSystemFile'
import { handleSetItem } from './handleSetItem'
import { VFrameAction } from './VFrameAction'

interface Call {
  action: unknown
  // biome-ignore lint/suspicious/noExplicitAny: each handler knows the fields of its action
  e: MessageEvent<any>
}

function defaultCallback({ action, e }: Call) {
  console.warn(`${action} in vFrame has not been implemented yet.`, e.data, e.source)
}
const doNothing = () => {}

const messageMap = new Map<unknown, (call: Call) => void>([
  [VFrameAction.getDeviceInfo, handleGetDeviceInfo],
  [VFrameAction.inAppBrowserOpen, handleInAppBrowserOpen],
  [VFrameAction.openSystemFile, handelOpenSystemFile],
  [VFrameAction.setItem, handleSetItem],
  [VFrameAction.getItem, handleGetItem],
  // A listener of its own serves each of these.
  [VFrameAction.headerUpdate, doNothing],
  [VFrameAction.changeUrl, doNothing],
  [VFrameAction.changeHash, doNothing],
  [VFrameAction.sendPrivateMessage, doNothing],
  [VFrameAction.openModalPost, doNothing],
  [VFrameAction.triggerTrainingComplete, doNothing],
  [VFrameAction.adjustStatusBarOverlay, doNothing],
  // Other talk of framed pages with the element around them.
  ['ready', doNothing],
  ['size', doNothing],
  ['callback', doNothing],
  ['response', doNothing],
  [undefined, doNothing],
])

/** Calls the handler of the message's action. */
export function dispatchMessage(e: MessageEvent) {
  const action = e.data?.action
  const handle = messageMap.get(action) ?? defaultCallback
  handle({ action, e })
}
