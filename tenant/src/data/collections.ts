/** Pages of tiles that administrators have put together. */
export const createCollections = () => [
  {
    id: 1,
    value: 'Welcome on board',
    href: '/collection/welcome',
    iconUrl: null,
    svgIcon: { name: 'faLifeRing', type: 'solid', color: '#ffffff', backgroundColor: '#0f766e' },
  },
  {
    id: 2,
    value: 'Safety at sea',
    href: '/collection/safety',
    iconUrl: null,
    svgIcon: { name: 'faAnchor', type: 'solid', color: '#ffffff', backgroundColor: '#b45309' },
  },
]
