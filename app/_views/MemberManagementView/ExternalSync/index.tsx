export { ExternalSync as default } from './ExternalSync'
