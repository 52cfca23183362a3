import { svgText } from '@/icons/picture';
import { disc, line, moved } from '@/icons/shapes';
import { INK, PALE_PINK, PINK } from '@/utils/colors';

/** A line drawing of 24 by 24 on a pale disc. */
const scene = (drawing: string, accent = '') =>
  svgText({
    width: 96,
    height: 96,
    body: disc([48, 48], 46, PALE_PINK) + moved('translate(21 21) scale(2.25)', line(drawing, 1.1, INK) + (accent && line(accent, 1.1, PINK))),
  });

/** The pictures for `EmptyBlock`. */
export const emptyPictures = {
  wishlist: scene('M12 20.5L4 12.4A5 5 0 0 1 12 6.4A5 5 0 0 1 20 12.4Z', 'M7.2 9.6A2.4 2.4 0 0 1 9 8.4'),
  orders: scene('M12 3L20 7.2V16.8L12 21L4 16.8V7.2ZM4 7.2L12 11.4L20 7.2M12 11.4V21', 'M8 5.1L16 9.3V12.2'),
  address: scene('M12 21S5 14.7 5 9.8A7 7 0 0 1 19 9.8C19 14.7 12 21 12 21Z', 'M9.4 9.8A2.6 2.6 0 1 0 14.6 9.8A2.6 2.6 0 1 0 9.4 9.8'),
  wallet: scene(
    'M5 7H18.5A1.5 1.5 0 0 1 20 8.5V18A1.5 1.5 0 0 1 18.5 19.5H5.5A1.5 1.5 0 0 1 4 18V6A1.5 1.5 0 0 1 5.5 4.5H16.5V7',
    'M20 11.2H16.2A2 2 0 0 0 16.2 15.2H20',
  ),
  cart: scene('M5.2 8H18.8L20 20H4ZM8.7 10.5V7A3.3 3.3 0 0 1 15.3 7V10.5', 'M9.3 14.3A3.2 3.2 0 0 0 14.7 14.3'),
  search: scene('M4.5 10.5A6 6 0 1 0 16.5 10.5A6 6 0 1 0 4.5 10.5M15 15L20 20', 'M7.8 10.5A2.7 2.7 0 0 1 10.5 7.8'),
  connection: scene('M3.4 10.2A12.4 12.4 0 0 1 20.6 10.2M6.6 13.6A7.8 7.8 0 0 1 17.4 13.6M9.7 17A3.4 3.4 0 0 1 14.3 17', 'M12 20V20.1'),
  trouble: scene('M3.5 12A8.5 8.5 0 1 0 20.5 12A8.5 8.5 0 1 0 3.5 12', 'M12 7.6V13M12 16.2V16.3'),
  login: scene('M8 8A4 4 0 1 0 16 8A4 4 0 1 0 8 8M4.5 20A7.5 6.5 0 0 1 19.5 20Z', 'M10 8A2 2 0 0 1 12 6'),
};
