import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function AuditLogView() {
  return <ScreenTitle id="audit_log" defaultText="Audit log" />
}
