import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function CollectionsDashboard() {
  return <ScreenTitle id="collections" defaultText="Collections" />
}
