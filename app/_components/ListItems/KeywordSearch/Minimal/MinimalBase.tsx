import { decodeReferences } from 'kits/content/decodeReferences'
import { Icon, type IconDefinition } from 'kits/icons/iconIndex'
import { styled, T7, TextBody } from 'kits/settings-theme/themeIndex'
import type { ReactNode } from 'react'
import { Translate } from '~/_translate/Translate'
import { type MinimalItemType, TypeMap } from './MinimalItemType'
import { splitByKeyword } from './splitByKeyword'

// Colours follow that of the text, which differs in a selected row.
const faded = (percent: number) => `color-mix(in srgb, currentColor ${percent}%, transparent)`

const Line = styled('div')({
  position: 'relative',
  display: 'flex',
  alignItems: 'center',
  gap: '0.5rem',
  boxSizing: 'border-box',
  maxWidth: '30.75rem',
  paddingRight: '0.5rem',
  transition: 'background-color 150ms',
  '@media (hover: hover)': { '&:hover': { background: faded(6) } },
})
const Square = styled('div')({
  display: 'flex',
  flex: 'none',
  alignItems: 'center',
  justifyContent: 'center',
  width: '4rem',
  height: '4rem',
})
const Label = styled(TextBody)({
  width: '25rem',
  minWidth: 0,
  overflow: 'hidden',
  textOverflow: 'ellipsis',
  whiteSpace: 'nowrap',
  '& em': { fontStyle: 'normal', fontWeight: 650 },
})
const Kind = styled(T7)({
  position: 'absolute',
  right: '0.5rem',
  bottom: '0.25rem',
  display: 'flex',
  alignItems: 'center',
  gap: '0.25rem',
  color: faded(80),
  '[aria-current=true] + * &': { color: 'inherit' }, // on the tenant's colour it could not be read
  whiteSpace: 'nowrap',
  '& .icon': { fontSize: '0.75rem' },
})

export interface MinimalBaseProps {
  avatar: ReactNode
  /** Of the kind. */
  icon: IconDefinition
  /** May hold HTML entities. */
  title: string
  type: MinimalItemType
  /** Emphasised in the title. */
  keyword: string
}

/** The inside of a row that takes a single line. */
export const MinimalBase = ({ avatar, icon, title, type, keyword }: MinimalBaseProps) => (
  <Line>
    <Square aria-hidden>{avatar}</Square>
    <Label>
      {splitByKeyword(decodeReferences(title), keyword).map((piece, index) =>
        // biome-ignore lint/suspicious/noArrayIndexKey: pieces have nothing but their place
        index % 2 ? <em key={index}>{piece}</em> : piece,
      )}
    </Label>
    <Kind>
      <Icon icon={icon} size={1} />
      <Translate id={TypeMap[type]} />
    </Kind>
  </Line>
)
