import type { AriaAttributes } from 'react'

/** The UI kit hands ARIA attributes to the frame of its boxes; screen readers look for them at the native input. */
export function onInput<Props extends object>(props: Props) {
  const isAria = ([name]: [string, unknown]) => name.startsWith('aria-')
  const entries = Object.entries(props)
  return {
    frame: Object.fromEntries(entries.filter((entry) => !isAria(entry))) as Omit<Props, keyof AriaAttributes>,
    aria: Object.fromEntries(entries.filter(isAria)) as AriaAttributes,
  }
}
