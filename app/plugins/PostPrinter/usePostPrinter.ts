import { useTheme } from 'kits/settings-theme/themeIndex'
import { type RefObject, useEffect, useRef, useState } from 'react'
import { useReactToPrint } from 'react-to-print'

/** Nobody tells when the browser's dialog is there. */
const PREPARATION = 800

/** The screen may not have shown yet that a picture has come. */
const pictures = 'img { opacity: 1 !important } [role=status] { display: none }'
/** What is light on a dark screen becomes black on white paper. */
const pageStyles = {
  light: `${pictures} html { print-color-adjust: exact }`,
  dark: `${pictures} *, ::before, ::after {
    color: black !important;
    background-color: transparent !important;
    box-shadow: none !important;
  }`,
}

/** Those further down than the screen have not been fetched yet. */
async function fetchPictures(page: HTMLElement) {
  const pictures = [...page.querySelectorAll('img')]
  for (const picture of pictures) picture.loading = 'eager'
  await Promise.allSettled(pictures.map((picture) => picture.decode()))
}

/** Hands an element to the browser's printing, as it stands on the screen. */
export function usePostPrinter({ printableContentRef }: { printableContentRef: RefObject<HTMLElement | null> }) {
  const { palette } = useTheme()
  const print = useReactToPrint({
    contentRef: printableContentRef,
    pageStyle: pageStyles[palette.mode],
    onBeforePrint: () => fetchPictures(printableContentRef.current!),
  })
  const [loading, setLoading] = useState(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const onPrint = () => {
    if (loading) return // it would print twice
    setLoading(true)
    print()
    timer.current = setTimeout(() => setLoading(false), PREPARATION)
  }
  return { onPrint, loading }
}
