/*
 * Draws a faint full circle and over it a white arc whose dash length stands for the progress. The
 * arc is drawn from an eased copy of the progress, which is state, so each animation step renders
 * the ring again.
 */
import { useEffect, useState } from 'react'
import { Animated } from 'react-native'
import Svg, { Circle } from 'react-native-svg'

const STROKE_WIDTH = 10
const FILL_MS = 500

type Props = {
  size: number
  /** From 0 to 1. */
  progress: number
}

/** A white ring that fills clockwise from the top. */
export function ProgressRing({ size, progress }: Props) {
  const filled = useEased(progress)
  const centre = size / 2
  // A stroke is centred on its radius, so half of it is taken off to stay within the size: 200
  // gives 95.
  const radius = centre - STROKE_WIDTH / 2
  // At radius 95 the length is about 597, so a progress of 0.25 draws a dash of about 149. The gap
  // is a full length, which keeps a second dash from showing. At zero the arc is left out, as its
  // round caps would still leave a dot.
  const length = 2 * Math.PI * radius
  const ring = { cx: centre, cy: centre, r: radius, fill: 'none', strokeWidth: STROKE_WIDTH }

  return (
    <Svg width={size} height={size}>
      <Circle {...ring} stroke="rgba(255,255,255,0.5)" />
      {filled > 0 && (
        <Circle
          {...ring}
          stroke="#ffffff"
          strokeLinecap="round"
          strokeDasharray={[filled * length, length]}
          transform={`rotate(-90 ${centre} ${centre})`}
        />
      )}
    </Svg>
  )
}

function useEased(target: number): number {
  const [animated] = useState(() => new Animated.Value(0))
  const [eased, setEased] = useState(0)

  // The animated value outlives a change of target, so the next run starts from where the ring
  // stands. The cleanup stops the old run and removes its listener first.
  useEffect(() => {
    const listener = animated.addListener(({ value }) => setEased(value))
    const animation = Animated.timing(animated, {
      toValue: target,
      duration: FILL_MS,
      useNativeDriver: false,
    })
    animation.start()
    return () => {
      animation.stop()
      animated.removeListener(listener)
    }
  }, [animated, target])

  return eased
}
