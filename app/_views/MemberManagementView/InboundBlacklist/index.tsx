export { InboundBlacklist as default } from './InboundBlacklist'
