import { styled } from 'kits/settings-theme/themeIndex'
import { StyledBorderLessContainer } from '~/_components/Modals/StyledBorderLessContainer'
import { UserSettings } from '~/_components/Profile/profileIndex'

/** High from the start, so that nothing jumps as tabs are changed. */
const Container = styled(StyledBorderLessContainer)({ height: 'calc(100vh - 15rem)' })

export const UserProfileModalBody = ({ userId }: { userId: number }) => (
  <Container>
    <UserSettings userId={userId} isTabInAddress={false} />
  </Container>
)
export { UserProfileModalBody as default }
