import type { AppHistory } from 'kits/router/history'
import { useEffect } from 'react'
import { STAYED_WITHOUT_SESSION } from '../deadSession'
import { handleOpenURL } from '../deepLinks'
import { isAndroid, isTablet } from '../device'
import { getCookie, getCookieAsync } from '../keyStore'
import { isAboutToReload, recoverNativeSession } from '../nativeRecovery'
import { isNativeShell, nativeShell } from '../nativeShell'
import { readStore, removeFromStore } from '../stores'

const EARLY_LINK = 'urlFromHandleOpenUrl'

const hideSplashScreen = () => nativeShell().splashScreen?.hide()

/** True when the page is about to reload with the session that only the phone shell still held. */
async function restoreSession() {
  const isKnown = Boolean(getCookie('shared_key'))
  const [sharedKey] = await Promise.all([getCookieAsync('shared_key'), getCookieAsync('session_key')])
  return sharedKey && !isKnown ? recoverNativeSession() : isAboutToReload()
}

/** A link that came before the client had loaded. */
function openEarlyLink(history: AppHistory) {
  const url = readStore('sessionStorage', EARLY_LINK)
  if (!url) return
  // Handled once: at a later start its keys would bring an ended session back.
  removeFromStore('sessionStorage', EARLY_LINK)
  handleOpenURL({ url, history })
}

function lockPhoneOrientation() {
  if (!isAndroid() || isTablet()) return
  try {
    nativeShell()
      .orientation?.lock('portrait')
      .catch(() => {})
  } catch (error) {
    console.error("failed to lock android non tablet don't allow rotation", error)
  }
}

async function start(history: AppHistory) {
  const isRestarting = await restoreSession()
  console.log('onDeviceReady triggered')
  hideSplashScreen()
  nativeShell().hotUpdate?.notifyReady()
  if (!isRestarting) openEarlyLink(history)
  lockPhoneOrientation()
}

/** The keyboard covers the lower half of the screen. */
function showFocusedElement() {
  if (document.activeElement !== document.body)
    document.activeElement?.scrollIntoView({ behavior: 'smooth', block: 'center' })
}

// The shell replaces the functions that add and remove listeners, and knows no other way to end one.
const listen = (target: EventTarget, listeners: Record<string, () => void>) => {
  for (const [event, listener] of Object.entries(listeners)) target.addEventListener(event, listener)
  return () => {
    for (const [event, listener] of Object.entries(listeners)) target.removeEventListener(event, listener)
  }
}

/** Follows the phone shell from its ready event on, which also reaches a listener that comes late. */
export function useNativeLifecycle(history: AppHistory) {
  useEffect(() => {
    if (!isNativeShell()) return
    const stopDocument = listen(document, {
      deviceready: () => void start(history),
      finishedMainAppInit: hideSplashScreen,
      [STAYED_WITHOUT_SESSION]: hideSplashScreen, // shown for a page that should have gone
      logout: () => console.log('Logout callback'),
      backbutton: () => history.goBack(),
    })
    const stopWindow = listen(window, { 'native.keyboardshow': showFocusedElement })
    const splashTimer = setTimeout(hideSplashScreen, 3000)
    return () => {
      stopDocument()
      stopWindow()
      clearTimeout(splashTimer)
    }
  }, [history])
}
