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
  try {
    console.log(`Copying text command was ${document.execCommand('copy') ? 'successful' : 'unsuccessful'}`)
  } catch {
    console.log('Oops, unable to copy')
  }
  area.remove()
  if (focused instanceof HTMLElement) focused.focus({ preventScroll: true })
}

export const useCopyToClipboard = ({ string }: { string: string }) => ({ copy: () => copyText(string) })
