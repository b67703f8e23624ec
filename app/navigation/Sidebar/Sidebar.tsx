import { Menu } from '~/_components/MenuRedesign/Menu/Menu'

export const Sidebar = () => (
  <nav style={{ position: 'fixed', top: '3.375rem', width: 320 }}>
    <Menu />
  </nav>
)
