import { Link } from 'react-router'
import { useUser } from '~/graphql/hooks/user/query/useUser'

export function HeaderNav() {
  const { data: user } = useUser()
  return (
    <header>
      {user?.displayName} <Link to="/logout">Sign out</Link>
    </header>
  )
}
