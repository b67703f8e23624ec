/**
 * Gives the first element of a box a rule's style in place of its own, until the returned function runs. Later changes
 * by React, which sets one property at a time or puts another element there, don't undo the rule.
 */
export function keepStyle(box: HTMLElement | null, css?: string) {
  if (!box || !css) return
  const styleOf = (text: string) => Object.assign(document.createElement('i').style, { cssText: text })
  const rule = styleOf(css)
  let own = styleOf('')
  let styled: HTMLElement | null | undefined

  const observer = new MutationObserver(() => apply())
  function apply() {
    const element = box!.firstElementChild as HTMLElement | null
    if (element !== styled) {
      observer.disconnect()
      observer.observe(box!, { childList: true })
      if (element) observer.observe(element, { attributeFilter: ['style'] })
      styled = element
      own = styleOf(element?.style.cssText ?? '')
      element?.setAttribute('style', css!)
    } else if (element) {
      for (const name of Array.from(element.style)) {
        const value = element.style.getPropertyValue(name)
        if (value === rule.getPropertyValue(name)) continue
        own.setProperty(name, value)
        if (rule.getPropertyValue(name))
          element.style.setProperty(name, rule.getPropertyValue(name), rule.getPropertyPriority(name))
      }
    }
  }
  apply()
  return () => {
    observer.disconnect()
    styled?.setAttribute('style', own.cssText)
  }
}
