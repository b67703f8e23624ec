import { ScreenTitle } from '~/_components/ScreenTitle/ScreenTitle'

export default function CollectionView() {
  return <ScreenTitle id="collection" defaultText="Collection" />
}
