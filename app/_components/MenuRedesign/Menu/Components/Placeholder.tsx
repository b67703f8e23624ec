/** Stands in the menu's place while it loads; as a fallback, while the whole sidebar does. */
export function Placeholder(_: { isFallback?: boolean }) {
  return null
}
