/*
 * Turns a parsed estimate into the text lines below the pincode: when the order arrives, and which
 * stores nearby have it today. Both the plain box and the card use them, and `isCard` changes just
 * the emphasis. Neither line checks whether it has anything to say, so the caller decides that
 * first.
 */
import { Fragment } from 'react';
import { AppText, Span } from '@/components/AppText';
import { links } from '@/platform/links';
import { showAlert } from '@/utils/toast';
import { EDTimerText } from './EDTimerText';
import type { DeliveryEstimate } from './parseEdt';

type LineProps = { estimate: DeliveryEstimate; isCard?: boolean };

const LINE = { size: 12, line: 20, color: 'black', style: { flexShrink: 1 } };

/**
 * A date replaces the shop's sentence with fixed words: "Mon, 5 Jun" gives "Free Delivery by Mon,
 * 5 Jun. ". Without one the sentence is shown as it came. The countdown is nested in the same
 * text, so it wraps along with it.
 */
export function AnswerLine({ estimate: { date, sentence, orderWithinTime }, isCard }: LineProps) {
  return (
    <AppText {...LINE}>
      {date ? 'Free Delivery by ' : `${sentence} `}
      {!!date && <AppText font="demi" color="black">{`${date}. `}</AppText>}
      {!!orderWithinTime && <EDTimerText endTime={orderWithinTime} isProductPage={isCard} />}
    </AppText>
  );
}

const openStoreMap = (href: string) =>
  links.open(href).catch(async () => {
    // Asked only after opening has failed, to choose the message. If this check fails too, it
    // counts as true, so the shopper still gets an alert.
    const hasApp = await links.canOpen(href).catch(() => true);
    showAlert(hasApp ? 'Oops! Unable to open the link...' : 'Oops! Unable to open the link.');
  });

export function StoreLine({ estimate: { nearbyStores }, isCard }: LineProps) {
  return (
    <AppText {...LINE}>
      {'Or buy from the '}
      {nearbyStores.map(({ href, name }, index) => (
        <Fragment key={index}>
          {index > 0 && ',  '}
          <Span role="link" font={isCard ? 'reg' : 'demi'} onPress={() => openStoreMap(href)} style={{ textDecorationLine: 'underline' }}>
            {`RUVO Store at ${name}`}
          </Span>
        </Fragment>
      ))}
      {' today.'}
    </AppText>
  );
}
