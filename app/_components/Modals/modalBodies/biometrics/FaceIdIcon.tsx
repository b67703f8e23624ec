/**
 * Draws a face between four frame corners, as large as the surrounding font and in its colour, and
 * hidden from screen readers.
 */
const corners = 'M4 9V6a2 2 0 0 1 2-2h3M21 4h3a2 2 0 0 1 2 2v3M26 21v3a2 2 0 0 1-2 2h-3M9 26H6a2 2 0 0 1-2-2v-3'
const face = 'M10 12v2M20 12v2M15 12v4a1 1 0 0 1-1 1M12.062 20a4.816 4.816 0 0 0 5.876 0'

export const FaceIdIcon = () => (
  <svg
    viewBox="0 0 30 30"
    width="1em"
    height="1em"
    fill="none"
    stroke="currentColor"
    strokeWidth="2"
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden="true"
  >
    <path d={corners} />
    <path d={face} />
  </svg>
)
