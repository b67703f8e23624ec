import { withStyledBorderAndBackground } from '~/_components/HomeCard/withStyledBorderAndBackground'
import { LegacyHomePage } from '~/plugins/HomePage/LegacyHomePage'

/** The tenant's usual home page. */
export const HomeDetails = withStyledBorderAndBackground(LegacyHomePage)
