/*
 * Checks the spoken name and bar values of a row of steps, and how a single bar treats percentages
 * out of range.
 */
import { render, screen } from '@testing-library/react-native'
import { ProgressBar } from './ProgressBar'
import { ProgressSteps } from './ProgressSteps'

// With stage 0 active no bar leads into it, so the 40 goes unused. In the second case the four
// labels override `steps`, which leaves three bars.
test.each([
  [{ steps: 3, activeStep: 0 }, 'Step 1 of 3', [0, 0]],
  [
    { steps: 2, labels: ['Placed', 'Making', 'Baking', 'Ready'], activeStep: 2 },
    'Step 3 of 4: Baking',
    [100, 40, 0],
  ],
])('%j reads "%s" and fills its bars to %j', (props, name, fills) => {
  render(<ProgressSteps type="primary" activeStepProgress={40} {...props} />)
  // The row comes first, then its bars, which are hidden from assistive technology.
  const [steps, ...bars] = screen.getAllByRole('progressbar', { includeHiddenElements: true })

  expect(steps).toHaveAccessibleName(name)
  expect(bars.map((bar): unknown => bar.props['aria-valuenow'])).toEqual(fills)
})

test.each([
  [-20, '0%'],
  [150, '100%'],
] as const)('a bar at %i is filled to %s', (percentage, width) => {
  render(<ProgressBar testID="points" percentage={percentage} message="Points" />)

  expect(screen.getByTestId('points.fill')).toHaveStyle({ width })
  expect(screen.getByRole('progressbar', { name: 'Points' })).toHaveAccessibilityValue({ now: percentage })
})
