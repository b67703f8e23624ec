import { faMagnifyingGlass } from '@fortawesome/free-solid-svg-icons/faMagnifyingGlass'
import { Input } from 'kits/form-controls/formControlsIndex'
import { Icon } from 'kits/icons/iconIndex'
import { useDebounce } from 'kits/react-tools/useDebounce'
import { styled, T6 } from 'kits/settings-theme/themeIndex'
import { type KeyboardEvent, useEffect, useId, useMemo, useRef, useState } from 'react'
import { Translate } from '~/_translate/Translate'
import { useTranslate } from '~/_translate/useTranslate'
import { IconOption } from './IconOption'
import { findIconKeys } from './iconNames'
import { useGridWindow } from './useGridWindow'

const Box = styled('div')({ position: 'relative' })
const Panel = styled('div')(({ theme: { color, shadow } }) => ({
  position: 'absolute',
  top: '4rem',
  left: 0,
  right: 0,
  zIndex: 2, // over the buttons that stay at the end of a form
  maxHeight: '30rem',
  overflowY: 'auto',
  borderRadius: '0 0 6px 6px',
  background: color.neutral[600],
  boxShadow: shadow.medium,
  color: color.white,
}))
const Note = styled('div')(({ theme: { color } }) => ({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  margin: '0 0.5rem',
  padding: '0.5rem 0',
  borderTop: `2px solid ${color.white}`,
  textAlign: 'center',
}))

const none = -1

export interface FontAwesomePickerProps {
  /** Gets the name as icons are stored: "fa" and the chosen one. */
  onSelect: (name: string) => void
  autoFocus?: boolean
}

/** A searchable grid of icons. The focus stays in the field, from where the arrow keys walk over the grid. */
export function FontAwesomePicker({ onSelect, autoFocus }: FontAwesomePickerProps) {
  const id = useId()
  const icons = useTranslate({ id: 'icons', defaultText: 'Icons' })
  const [search, setSearch] = useState('')
  const [isOpen, setOpen] = useState(false)
  const [active, setActive] = useState(none)
  const keys = useMemo(() => findIconKeys(search), [search])
  const isShown = isOpen && keys.length > 0
  const grid = useGridWindow(keys.length, { width: 7, height: 9, rows: 4 })
  const { columns, showBox } = grid
  // biome-ignore lint/correctness/useExhaustiveDependencies: its height follows from the keys and the columns
  useEffect(() => {
    if (isShown) showBox()
  }, [isShown, keys, columns, showBox])

  const find = (text: string) => {
    setSearch(text)
    setActive(none)
  }
  const handleTyping = useDebounce(find, 300)

  const closing = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(closing.current), [])
  const open = () => {
    clearTimeout(closing.current)
    setOpen(true)
  }
  const closeSoon = () => {
    closing.current = setTimeout(() => setOpen(false), 200) // a click on an icon takes the focus first
  }

  const choose = (key: string) => {
    handleTyping.cancel()
    find(key)
    setOpen(false)
    onSelect(`fa${key}`)
  }
  const walk = (step: number) => {
    const next = active === none ? 0 : Math.min(keys.length - 1, Math.max(0, active + step))
    setActive(next)
    grid.scrollTo(next)
  }
  const handleKey = (event: KeyboardEvent<HTMLInputElement>) => {
    const { key } = event
    const steps: Record<string, number> = { ArrowDown: columns, ArrowUp: -columns }
    // sideways the arrows belong to the text until an icon is reached
    if (active !== none) Object.assign(steps, { ArrowRight: 1, ArrowLeft: -1 })
    if (isShown && key in steps) walk(steps[key]!)
    else if (isShown && key === 'Enter' && active !== none) choose(keys[active]!)
    else if (isShown && key === 'Escape') setOpen(false)
    else if (key === 'ArrowDown') open()
    // a form around would go without the icon that is looked for
    else if (key !== 'Enter' || !event.currentTarget.value) return
    event.preventDefault()
    event.stopPropagation() // a dialog around stays open
  }

  return (
    <Box>
      <Input
        padded
        autoFocus={autoFocus}
        label="Search for icon by name"
        placeholder={'Try keywords like "star" or "book"'}
        role="combobox"
        aria-autocomplete="list"
        aria-expanded={isShown}
        aria-controls={isShown ? id : undefined}
        aria-activedescendant={isShown && active !== none ? `${id}-${active}` : undefined}
        onChange={(event) => {
          open()
          handleTyping(event.target.value)
        }}
        onFocus={open}
        onClick={open}
        onBlur={closeSoon}
        onKeyDown={handleKey}
      />
      {isShown && (
        // the field keeps the focus while the panel is pressed or scrolled, and Tab goes past it
        <Panel key={search} {...grid.boxProps} tabIndex={-1} onMouseDown={(event) => event.preventDefault()}>
          <div id={id} role="listbox" aria-label={icons} style={grid.gridStyle}>
            {keys.slice(grid.first, grid.end).map((key, place) => {
              const index = grid.first + place
              return (
                <IconOption
                  key={key}
                  id={`${id}-${index}`}
                  iconKey={key}
                  aria-selected={index === active}
                  aria-posinset={index + 1}
                  aria-setsize={keys.length}
                  onClick={() => choose(key)}
                />
              )
            })}
          </div>
          {!search && (
            <Note>
              <Icon icon={faMagnifyingGlass} />
              <T6>
                <Translate id="font_awesome_icon_picker_more_message" />
              </T6>
            </Note>
          )}
        </Panel>
      )}
    </Box>
  )
}
