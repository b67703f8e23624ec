import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function BadgesView() {
  return <ScreenTitle id="badges" defaultText="Badges" />
}
