/** Whom the plugin is for. */
export function ACLSettings() {
  return null
}
