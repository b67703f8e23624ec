import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function SupportView() {
  return <ScreenTitle id="support" defaultText="Support" />
}
