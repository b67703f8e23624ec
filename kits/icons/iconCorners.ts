/** Icons are discs unless they ask for a rounded square. */
export const iconCorners = (border?: string) => (border === 'square' ? '0.375rem' : '50%')
