import { faCompressAlt } from '@fortawesome/free-solid-svg-icons/faCompressAlt'
import { faExpandAlt } from '@fortawesome/free-solid-svg-icons/faExpandAlt'
import { Icon } from 'kits/icons/iconIndex'
import { useText } from 'kits/settings-theme/failureText'
import { styled } from 'kits/settings-theme/themeIndex'
import { useEffect, useRef } from 'react'

const Corner = styled('div')({ position: 'absolute', top: 0, right: 0, zIndex: 2 })

interface ExpandToggleProps {
  expanded: boolean
  onToggle: () => void
}

/** Gives a low editor more height, or takes it back. */
export function ExpandToggle({ expanded, onToggle }: ExpandToggleProps) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])
  const expand = useText('expand_editor', 'Expand editor')
  const collapse = useText('collapse_editor', 'Collapse editor')
  const toggle = () => {
    onToggle()
    clearTimeout(timer.current)
    // the editor stands at the bottom of its page and has reached its new height by then
    timer.current = setTimeout(() => window.scrollTo({ top: document.documentElement.scrollHeight }), 1000)
  }
  return (
    <Corner onMouseDown={(event) => event.preventDefault()}>
      <Icon
        icon={expanded ? faCompressAlt : faExpandAlt}
        size={2}
        label={expanded ? collapse : expand}
        aria-expanded={expanded}
        onClick={toggle}
      />
    </Corner>
  )
}
