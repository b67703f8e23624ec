import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function ProfileView() {
  return <ScreenTitle id="profile" defaultText="Profile" />
}
