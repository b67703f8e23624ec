const corners = 'M4 16V9a5 5 0 0 1 5-5h7M48 4h7a5 5 0 0 1 5 5v7M60 48v7a5 5 0 0 1-5 5h-7M16 60H9a5 5 0 0 1-5-5v-7'
const face = 'M21 23v5M43 23v5M33 23v12a3 3 0 0 1-3 3h-1M22 45c5.5 5 14.5 5 20 0'

export const FaceIdIcon = () => (
  <svg
    viewBox="0 0 64 64"
    width="1em"
    height="1em"
    fill="none"
    stroke="currentColor"
    strokeWidth="4"
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden="true"
  >
    <path d={corners} />
    <path d={face} />
  </svg>
)
