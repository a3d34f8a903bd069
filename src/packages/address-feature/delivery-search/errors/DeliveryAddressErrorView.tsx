/*
 * Lays out an error as a card: a message for screen readers, a list item with icon, title and
 * text, and below it up to two buttons. It keeps no state, and the texts and press handlers come
 * from the panel that was built for the error.
 */
import { View } from 'react-native'
import { Button, createUseStyles, ListItem } from '#/packages/ubo-ux'
import { SpokenMessage } from '#/platform/screen-reader/SpokenMessage'
import type { AddressViewMode } from '../../core/address'
import { CardOverMap } from '../CardOverMap'
import type { DeliverySearchErrorDisplay } from './errorPanels'

type MessageProps = Pick<DeliverySearchErrorDisplay, 'title' | 'message'> & {
  mediaDisplayErrorIconSettings: DeliverySearchErrorDisplay['mediaDisplayErrorProps']
}
type ButtonsProps = Pick<DeliverySearchErrorDisplay, 'leftButton' | 'rightButton'>
type Props = MessageProps & ButtonsProps & { viewMode: AddressViewMode }

const BUTTONS_ID = 'delivery-address-error-buttons-container'

/**
 * The rest object gathers the title, the text and the icon settings, so a prop added to
 * MessageProps reaches the message without a change here. The outer test id is the title itself
 * and therefore varies with the error and the language.
 */
export function DeliveryAddressErrorView({ viewMode, leftButton, rightButton, ...message }: Props) {
  return (
    <CardOverMap viewMode={viewMode}>
      <View testID={message.title}>
        <SpokenMessage texts={[message.title, message.message]} />
        <DeliveryAddressErrorMessage {...message} />
        <DeliveryAddressErrorButtons leftButton={leftButton} rightButton={rightButton} />
      </View>
    </CardOverMap>
  )
}

function DeliveryAddressErrorMessage({ title, message, mediaDisplayErrorIconSettings: icon }: MessageProps) {
  return (
    <ListItem
      trackingId="address-view-error"
      testID="delivery-address-error-container"
      accessibilityRole="alert"
      media={icon.mediaIcon}
      mediaFilled={icon.mediaFilled}
      mediaColor={icon.mediaColor}
      label={title}
      text={message}
    />
  )
}

/**
 * The entries keep the order in which they are written, so the left button comes first. The side
 * serves as the key and as the end of the test id, as in
 * delivery-address-error-buttons-container.leftbutton. A missing button gives undefined, which
 * React leaves out.
 */
function DeliveryAddressErrorButtons({ leftButton, rightButton }: ButtonsProps) {
  const styles = useStyles()
  return (
    <View style={styles.buttons}>
      {Object.entries({ leftbutton: leftButton, rightbutton: rightButton }).map(
        ([side, button]) =>
          button && (
            <View key={side} testID={BUTTONS_ID}>
              <Button
                trackingId="address-view-error"
                testID={`${BUTTONS_ID}.${side}`}
                type="secondary"
                size="medium"
                label={button.text}
                onPress={button.onPress}
              />
            </View>
          ),
      )}
    </View>
  )
}

const useStyles = createUseStyles(({ size }) => ({
  buttons: { gap: size[200], padding: size[400], paddingTop: size[200] },
}))
