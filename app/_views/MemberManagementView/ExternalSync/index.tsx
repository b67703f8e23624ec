export default function ExternalSync() {
  return null
}
