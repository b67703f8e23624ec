import { groupBy } from 'es-toolkit'
import { useEffect, useState } from 'react'

interface FailedPicture {
  address: string
  /** Runs once the picture has come after all. */
  show: () => void
}

/** Those in whose place an element draws something else. */
const replaced = new Set<FailedPicture>()

const isFailed = ({ complete, naturalWidth, src }: HTMLImageElement) => !!src && complete && !naturalWidth

/** They stand in the page, and only need their address once more. */
const failedInPage = () =>
  Array.from(document.images)
    .filter(isFailed)
    .map((image): FailedPicture => {
      const show = () => image.setAttribute('src', image.getAttribute('src') ?? '')
      return { address: image.src, show }
    })

async function fetchAnew(address: string) {
  // An image alone would be content with a failed answer that the browser has kept.
  // biome-ignore lint/style/noRestrictedGlobals: no key goes along
  const answer = await fetch(address, { mode: 'no-cors', cache: 'reload', credentials: 'include', priority: 'low' })
  await answer.blob()
  const image = new Image()
  image.src = address
  await image.decode()
}

/** For when the line is back: asks again for the pictures that have failed, and for no others. */
export function askForFailedPictures() {
  const failed = groupBy([...replaced, ...failedInPage()], ({ address }) => address)
  for (const [address, pictures] of Object.entries(failed))
    fetchAnew(address)
      .then(() => {
        for (const { show } of pictures) show()
      })
      .catch(() => {}) // gone, or not back yet
}

const none: readonly string[] = []

/** The addresses of pictures that an element has to do without, until they come, and what notes another one. */
export function useFailedPictures() {
  const [failed, setFailed] = useState(none)
  useEffect(() => {
    const pictures = failed.map((address): FailedPicture => {
      const show = () => setFailed((before) => before.filter((each) => each !== address))
      return { address, show }
    })
    for (const picture of pictures) replaced.add(picture)
    return () => {
      for (const picture of pictures) replaced.delete(picture)
    }
  }, [failed])
  const noteFailure = (address: string) =>
    setFailed((before) => (before.includes(address) ? before : [...before, address]))
  return [failed, noteFailure] as const
}
