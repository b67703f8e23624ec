import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function Prerequisites() {
  return <ScreenTitle id="prerequisites" defaultText="Prerequisites" />
}
