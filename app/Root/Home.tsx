/*
 * Draws a bar with the user's display name as the page's heading and a link to `/logout`.
 */
import { styled, T3 } from 'kits/settings-theme/themeIndex'
import { Link } from 'react-router'
import { Translate } from '~/_translate/Translate'
import { useUser } from '~/graphql/hooks/user/query/useUser'

const Bar = styled('main')(({ theme }) => ({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: '1rem',
  padding: '0 1rem',
  height: theme.dimensions.headerHeight,
  background: theme.color.white,
  boxShadow: theme.shadow.light,
  a: { color: theme.color.neutral[600] },
}))

/** Stands where the navigation and its screens will be. */
export function Home() {
  // Without a user the heading is empty, but the bar keeps its height from the theme, and its way
  // out.
  const { data: user } = useUser()
  return (
    <Bar>
      <T3 as="h1">{user?.displayName}</T3>
      <Link to="/logout">
        <Translate id="sign_out" defaultText="Sign out" />
      </Link>
    </Bar>
  )
}
