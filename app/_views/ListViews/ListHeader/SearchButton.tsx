import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { Button, type ButtonProps } from 'kits/buttons/buttonIndex'
import { Translate } from '~/_translate/Translate'

/** Runs the search. */
export const SearchButton = ({ onClick }: Pick<ButtonProps, 'onClick'>) => (
  <Button width="fit-content" text={<Translate id="search" />} rightIcon={faMagnifyingGlass} onClick={onClick} />
)
