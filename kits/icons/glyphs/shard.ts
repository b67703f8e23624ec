/** What the icons of menus, rooms and badges usually show. They share the first part: a menu needs one file, not one an icon. */
const common = new Set(
  `AddressBook Anchor Archive Award Bed Bell BirthdayCake Bolt Book BookOpen Bookmark Box Briefcase Building Bullhorn
  Bullseye Bus Calendar CalendarAlt CalendarCheck CalendarDay Camera Car ChalkboardTeacher ChartBar ChartLine
  ChartPie Check CheckCircle CheckSquare Clipboard ClipboardCheck ClipboardList Clock CloudSun Coffee Cog Cogs Coins
  Comment CommentAlt Comments Compass Desktop DoorOpen Download Envelope ExclamationTriangle File FileAlt
  FileSignature Film Fire FirstAid Flag Folder FolderOpen Futbol Gift Globe GraduationCap Handshake HardHat Headset
  Heart Heartbeat History Home IdBadge IdCard Image Images Industry InfoCircle Key Language Laptop LayerGroup Leaf
  LifeRing Lightbulb Link List ListAlt Lock MapMarkerAlt Medal Medkit MobileAlt MoneyBill Newspaper Palette
  PaperPlane Parking PencilAlt Phone Plane Plug Poll PuzzlePiece QuestionCircle Rocket Running Search ShieldAlt Ship
  ShoppingCart Sitemap Smile Star Store Suitcase Sun Tags Tasks ThLarge ThumbsUp TicketAlt Tools Train Trophy Truck
  University User UserFriends UserPlus UserTie Users Utensils Video Warehouse Water Wrench`
    .split(/\s+/)
    .map((name) => `fa${name}`),
)

/** The part of the glyph table that holds a name; the build and the page must agree on it. */
export const shardOf = (name: string, shards: number) =>
  common.has(name)
    ? 0
    : 1 + ([...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) >>> 0, 0) % (shards - 1))
