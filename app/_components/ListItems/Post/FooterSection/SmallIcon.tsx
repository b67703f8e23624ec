import { Icon, type IconDefinition } from 'kits/icons/iconIndex'

/** As high and as dark as the text beside it. */
export const SmallIcon = ({ icon, label }: { icon: IconDefinition; label?: string }) => (
  <Icon icon={icon} label={label} size={1} color="inherit" style={{ fontSize: '0.75rem' }} />
)
