import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function MenuEditor() {
  return <ScreenTitle id="edit_menu" defaultText="Edit menu" />
}
