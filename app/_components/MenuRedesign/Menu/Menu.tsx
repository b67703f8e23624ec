import { Link } from 'react-router'
import { useMenuContext } from './Context/MenuContext'

export function Menu() {
  const { menuRoot, menuItems } = useMenuContext()!
  return menuRoot.map((id) => (
    <div key={id}>
      <Link to={menuItems[id]?.href ?? '/'}>{menuItems[id]?.value}</Link>
    </div>
  ))
}
