import { CopyUserPermissionContent } from './CopyUserPermissionContent'
import { CopyUserPermissionsContextProvider } from './CopyUserPermissionsContext'

/** Gives one member the role, the groups and the rooms of another. */
export default function CopyUserPermissions() {
  return (
    <CopyUserPermissionsContextProvider>
      <CopyUserPermissionContent />
    </CopyUserPermissionsContextProvider>
  )
}
