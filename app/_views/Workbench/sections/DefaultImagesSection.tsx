/*
 * Shows the default app icon and logo from two separate queries; each image is left out until its
 * own address is there, so neither waits for the other.
 */
import { useDefaultAppIcon } from '~/graphql/hooks/images/query/useDefaultAppIcon'
import { useDefaultAppLogo } from '~/graphql/hooks/images/query/useDefaultAppLogo'
import { Section } from '../Section'

export function DefaultImagesSection() {
  const { icon } = useDefaultAppIcon()
  const { logo } = useDefaultAppLogo()
  return (
    <Section title="Default images">
      {icon && <img src={icon} alt="Default icon" width={64} />}
      {logo && <img src={logo} alt="Default logo" width={220} />}
    </Section>
  )
}
