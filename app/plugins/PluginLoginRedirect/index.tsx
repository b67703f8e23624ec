export default function PluginLoginRedirect() {
  return null
}
