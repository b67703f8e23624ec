const copyText = (text: string) => {
  const focused = document.activeElement
  const area = document.createElement('textarea')
  area.value = text
  area.style.cssText = 'position: fixed; top: 0; opacity: 0'
  // An open modal hears of a focus outside itself and would take it back before the copy.
  area.addEventListener('focusin', (event) => event.stopPropagation())
  document.body.append(area)
  area.focus()
  area.select()
  let isCopied = false
  try {
    isCopied = document.execCommand('copy')
    console.log(`Copying text command was ${isCopied ? 'successful' : 'unsuccessful'}`)
  } catch {
    console.log('Oops, unable to copy')
  }
  area.remove()
  if (focused instanceof HTMLElement) focused.focus({ preventScroll: true })
  return isCopied
}

/** `copy` answers whether it worked. */
export const useCopyToClipboard = ({ string }: { string: string }) => ({ copy: () => copyText(string) })
