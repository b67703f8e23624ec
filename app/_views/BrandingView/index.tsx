import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function BrandingView() {
  return <ScreenTitle id="branding" defaultText="Branding" />
}
