import { styled } from 'kits/settings-theme/themeIndex'
import { appearLate } from './appearLate'
import { Loader } from './Loader'

/** For what mostly comes at once: there it doesn't flash. */
export const LateLoader = styled(Loader)(appearLate)
