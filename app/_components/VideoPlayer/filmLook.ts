/** A film and the picture that stands for it fill the same place, whatever their shape. */
export const filmPicture = {
  display: 'block',
  width: '100%',
  height: '100%',
  borderRadius: 6,
  objectFit: 'contain',
  background: '#000',
} as const

/** Light and dark: one of them shows on any picture. */
export const ringOnPicture = { outline: '2px solid #fff', boxShadow: '0 0 0 4px #000' }
