import { useTheme } from 'kits/settings-theme/themeIndex'
import { type RefObject, useState } from 'react'
import { useReactToPrint } from 'react-to-print'

/** Nobody tells when the browser's dialog is there. */
const PREPARATION = 800

/** The screen may not have shown yet that a picture has come; and no menu opens on paper. */
const everywhere = 'img { opacity: 1 !important } [role=status], [aria-haspopup=menu] { display: none }'
/** What is light on a dark screen becomes black on white paper. */
const pageStyles = {
  light: `${everywhere} html { print-color-adjust: exact }`,
  dark: `${everywhere} *, ::before, ::after {
    color: black !important;
    color-scheme: light !important;
    background-color: transparent !important;
    box-shadow: none !important;
  }`,
}

/** Hands an element to the browser's printing, as it stands on the screen. */
export function usePostPrinter({ printableContentRef }: { printableContentRef: RefObject<HTMLElement | null> }) {
  const { palette } = useTheme()
  const print = useReactToPrint({ contentRef: printableContentRef, pageStyle: pageStyles[palette.mode] })
  const [loading, setLoading] = useState(false)

  const onPrint = () => {
    // those further down than the screen have not been fetched yet
    for (const picture of printableContentRef.current!.querySelectorAll('img')) picture.loading = 'eager'
    print()
    setLoading(true)
    setTimeout(() => setLoading(false), PREPARATION)
  }
  return { onPrint, loading }
}
