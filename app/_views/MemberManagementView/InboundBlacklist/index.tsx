export default function InboundBlacklist() {
  return null
}
