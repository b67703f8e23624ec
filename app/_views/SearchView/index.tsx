import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function SearchView() {
  return <ScreenTitle id="search" defaultText="Search" />
}
