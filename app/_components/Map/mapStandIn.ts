import type { MapService } from './loadMapService'

/** The whole world is so wide at zoom 0, in px. */
const WORLD = 256
const LINE = 15 // degrees between two lines

class Point {
  constructor(
    public x: number,
    public y: number,
  ) {}
}
class LatLng {
  constructor(
    private latitude: number,
    private longitude: number,
  ) {}
  lat = () => this.latitude
  lng = () => this.longitude
}

/** A field with lines of latitude and longitude. */
class Field {
  private scale: number
  constructor(
    private box: HTMLElement,
    private options: { center: { lat: number; lng: number }; zoom: number },
  ) {
    this.scale = (WORLD * 2 ** options.zoom) / 360
    const gap = LINE * this.scale
    const corner = this.toPoint({ lat: 90, lng: -180 })
    const line = 'rgb(127 127 127 / 0.4) 0 1px, transparent 1px 100%'
    Object.assign(box.style, {
      backgroundImage: `linear-gradient(${line}), linear-gradient(90deg, ${line})`,
      backgroundSize: `${gap}px ${gap}px`,
      backgroundPosition: `${corner.x}px ${corner.y}px`,
    })
  }
  getDiv = () => this.box
  toPoint({ lat, lng }: { lat: number; lng: number }) {
    const { center } = this.options
    const { clientWidth, clientHeight } = this.box
    return new Point(
      clientWidth / 2 + (lng - center.lng) * this.scale,
      clientHeight / 2 - (lat - center.lat) * this.scale,
    )
  }
  toPlace({ x, y }: Point) {
    const { center } = this.options
    const { clientWidth, clientHeight } = this.box
    return new LatLng(center.lat - (y - clientHeight / 2) / this.scale, center.lng + (x - clientWidth / 2) / this.scale)
  }
}

class OverlayView {
  private map: Field | null = null
  onAdd() {}
  onRemove() {}
  draw() {}
  getMap = () => this.map
  getPanes = () => ({ overlayLayer: this.map!.getDiv() })
  getProjection() {
    const toPoint = (place: LatLng) => this.map!.toPoint({ lat: place.lat(), lng: place.lng() })
    return {
      fromContainerPixelToLatLng: (point: Point) => this.map!.toPlace(point),
      fromLatLngToContainerPixel: toPoint,
      fromLatLngToDivPixel: toPoint,
    }
  }
  setMap(map: Field | null) {
    if (this.map) this.onRemove()
    this.map = map
    if (!map) return
    this.onAdd()
    this.draw()
  }
}

/** As much of the map service as the client uses, for where that can't be reached. */
export const mapStandIn = { Map: Field, OverlayView, LatLng, Point } as unknown as MapService
