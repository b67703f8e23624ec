import { resetStatusBarOverlay } from 'kits/session-native/NativeContext/statusBar'
// biome-ignore lint/style/noRestrictedImports: framed pages reach the phone shell only through the bridge
import { useVFrame, VFrameAction } from '~/plugins/vFrame/vFrameIndex'

/** Puts the web view back below the status bar when a framed page has disturbed it. */
export const useVFrameAdjustStatusBarOverlay = () =>
  void useVFrame(VFrameAction.adjustStatusBarOverlay, resetStatusBarOverlay)
