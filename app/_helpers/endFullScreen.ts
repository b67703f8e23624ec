/** On phones the player fills the screen, not the page, which knows of it by these names alone. */
interface PhonePlayer extends HTMLVideoElement {
  webkitDisplayingFullscreen?: boolean
  webkitExitFullscreen?: () => void
}

/** Shows the page again where a film, or anything else of it, fills the screen. */
export function endFullScreen() {
  if (document.fullscreenElement) document.exitFullscreen().catch(() => {})
  for (const film of document.querySelectorAll<PhonePlayer>('video'))
    if (film.webkitDisplayingFullscreen) film.webkitExitFullscreen?.()
}
