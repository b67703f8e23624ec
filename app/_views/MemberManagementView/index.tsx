import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function MemberManagementView() {
  return <ScreenTitle id="member_management" defaultText="Member management" />
}
