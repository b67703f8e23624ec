import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function MiniAppManagement() {
  return <ScreenTitle id="mini_apps" defaultText="Mini apps" />
}
