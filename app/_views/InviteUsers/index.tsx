import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function InviteUsers() {
  return <ScreenTitle id="invite_people" defaultText="Invite people" />
}
