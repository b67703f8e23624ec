export default function GroupPluginsModalBody() {
  return null
}
