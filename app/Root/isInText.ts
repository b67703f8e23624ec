/**
 * Whether this page lies in a frame of a text that a client shows. Another host's page can lead such a frame to here:
 * the client in it would act for the text's reader, and by its own path for that sign them out at once.
 */
export function isInText() {
  for (let page: Window = window; page !== page.parent; page = page.parent) {
    try {
      const frames = page.parent.document.querySelectorAll<HTMLIFrameElement>('.fr-view iframe')
      if ([...frames].some(({ contentWindow }) => contentWindow === page)) return true
    } catch {} // the page around is another host's
  }
  return false
}
