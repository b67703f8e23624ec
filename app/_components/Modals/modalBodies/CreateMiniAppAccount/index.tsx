/*
 * Exports the account body as default, after passing it through the provider wrapper.
 */
import { CreateMiniAppAccount } from './CreateMiniAppAccount'
import { withCreateMiniAppAccountProvider } from './CreateMiniAppContextProvider'

export default withCreateMiniAppAccountProvider(CreateMiniAppAccount)
