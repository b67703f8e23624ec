import { css, type SerializedStyles } from '@emotion/react'
import { styled as styledByKit } from '@mui/material/styles'

/**
 * Works out styles once for each theme, unless they depend on more than that: to do so for each element anew took a sixth of
 * the time in which a screen is drawn.
 */
function oncePerTheme(style: unknown) {
  if (typeof style !== 'function') return style
  const known = new WeakMap<object, SerializedStyles>()
  let isForAll = true
  return (props: { theme: object }) => {
    const { theme } = props
    if (!isForAll || known.has(theme)) return known.get(theme) ?? style(props)
    const watched = new Proxy(props, {
      get(_, key) {
        isForAll &&= key === 'theme'
        return Reflect.get(props, key)
      },
      ownKeys() {
        isForAll = false
        return Reflect.ownKeys(props)
      },
    })
    const styles = css(style(watched))
    if (isForAll) known.set(theme, styles)
    return styles
  }
}

/** As the kit's own. A style is a function of its properties alone. */
export const styled = ((...component: Parameters<typeof styledByKit>) => {
  const build = styledByKit(...component) as (...styles: unknown[]) => unknown
  return (...styles: unknown[]) => build(...styles.map(oncePerTheme))
}) as typeof styledByKit
