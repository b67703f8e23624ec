import { styled } from './styled'

/** Only for screen readers. It takes no room, where it would make its surroundings scroll. */
export const Spoken = styled('span')({
  position: 'absolute',
  width: 1,
  height: 1,
  overflow: 'hidden',
  clipPath: 'inset(50%)',
  whiteSpace: 'nowrap', // else some read its words as one
})
