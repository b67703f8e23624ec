/*
 * Draws weighted points as heat on a canvas that lies over the map. The service drives it:
 * `setMap` with a map leads to `onAdd` and then `draw`, and `setMap(null)` leads to `onRemove`.
 */
import { drawHeat, type HeatLook } from './drawHeat'
import type { MapService } from './loadMapService'

export interface HeatPoint {
  latitude: number
  longitude: number
  /** Its weight. */
  deviations?: number | null
}

/** A layer over a map that shows where points lie close, and how much they weigh. Its class comes with the service. */
export const createHeatLayer = (maps: MapService, points: HeatPoint[], look: HeatLook) =>
  new (class extends maps.OverlayView {
    canvas = document.createElement('canvas')

    override onAdd() {
      this.canvas.style.position = 'absolute'
      this.getPanes()!.overlayLayer.append(this.canvas)
    }

    override onRemove() {
      this.canvas.remove()
    }

    override draw() {
      const { clientWidth, clientHeight } = (this.getMap() as google.maps.Map).getDiv()
      const projection = this.getProjection()
      // The pane moves along with the map, so the canvas is put at whatever pane position now lies
      // under the container's top left corner.
      const corner = projection.fromContainerPixelToLatLng(new maps.Point(0, 0))
      const origin = projection.fromLatLngToDivPixel(corner)!
      // Setting the size also clears a canvas, so nothing of the former drawing stays.
      Object.assign(this.canvas, { width: clientWidth, height: clientHeight })
      Object.assign(this.canvas.style, { left: `${origin.x}px`, top: `${origin.y}px` })
      // Container pixels fit here, as the canvas now covers the container exactly.
      const spots = points.map(({ latitude, longitude, deviations }) => {
        const { x, y } = projection.fromLatLngToContainerPixel(new maps.LatLng(latitude, longitude))!
        return { x, y, weight: deviations ?? 0 }
      })
      drawHeat(this.canvas, spots, look)
    }
  })()
