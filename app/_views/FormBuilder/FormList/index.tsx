import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function FormList() {
  return <ScreenTitle id="forms" defaultText="Forms" />
}
