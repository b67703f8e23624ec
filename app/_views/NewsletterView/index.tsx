import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function NewsletterView() {
  return <ScreenTitle id="newsletter" defaultText="Newsletter" />
}
