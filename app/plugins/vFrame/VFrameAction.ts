/** What a framed page may ask of the client, by the names that it sends. */
export const VFrameAction = {
  headerUpdate: 'headerUpdate',
  changeUrl: 'changeUrl',
  heightChange: 'heightChange',
  changeHash: 'changeHash',
  getDeviceInfo: 'getDeviceInfo',
  inAppBrowserOpen: 'cordova.InAppBrowser.open',
  sendPrivateMessage: 'privateMessages.loadInMember',
  openModalPost: 'openModalPost',
  triggerTrainingComplete: 'triggerTrainingComplete',
  openSystemFile: 'openSystemFile',
  setItem: 'setItem',
  getItem: 'getItem',
  adjustStatusBarOverlay: 'adjustStatusBarOverlay',
} as const
export type VFrameAction = (typeof VFrameAction)[keyof typeof VFrameAction]

/** Shows and hides elements of the header: "#searchIcon", "#headerNewPost", "#invitePplButton" and "#rightLogo". */
export interface HeaderUpdateMessage {
  hide?: { selector: string }[]
  /** The HTML becomes the right logo; for other elements it says nothing. */
  show?: { selector: string; html?: string }[]
}

interface Item {
  namespaceId: string
  name: string
}

/** The fields of each action, as a page should send them. */
interface Fields {
  headerUpdate: HeaderUpdateMessage
  changeUrl: { url?: string }
  heightChange: object
  changeHash: { value?: string }
  getDeviceInfo: { plugin?: unknown }
  'cordova.InAppBrowser.open': { href: string; addAuthParams?: boolean }
  'privateMessages.loadInMember': {
    sendingTo?: { user_id: number; display_user_name: string; user_avatar_src: string }[]
    title?: string
    body?: string
  }
  openModalPost: { value: number | string }
  triggerTrainingComplete: object
  openSystemFile: { arraybuffer: ArrayBuffer; type: string; file_name?: string }
  setItem: Item & { value?: unknown }
  getItem: Item
  adjustStatusBarOverlay: object
}

/** A window message with the fields of its action. */
export type VFrameMessage<Action extends VFrameAction = VFrameAction> = MessageEvent<
  { action: Action } & Fields[Action]
>
export type VFrameHandler<Action extends VFrameAction = VFrameAction> = (call: { e: VFrameMessage<Action> }) => void
