import { StyleSheet, View } from 'react-native';
import { ProductCard } from '@/features/cards';
import { isTablet } from '@/platform/device';
import type { Id, ProductMini } from '@/records';
import { width as windowWidth } from '@/utils/sizing';
import { scrollsByItself, type ListingDetails } from './listingDetails';

export const COLUMNS = isTablet ? 4 : 2;

const GAP = isTablet ? 4 : 10;
const WIDTH = Math.round(windowWidth / 2) - 5;

/** The rows of a list that shows only products. */
export const inRows = (products: ProductMini[]) =>
  Array.from({ length: Math.ceil(products.length / COLUMNS) }, (_, row) => {
    const position = row * COLUMNS;
    return { kind: 'products', key: String(products[position].id), position, products: products.slice(position, position + COLUMNS) };
  });

type ProductRowProps = {
  products: ProductMini[];
  /** The position of the first product among all cells of the listing. */
  position: number;
  collectionId?: Id;
  title: string;
  autoScroll?: ListingDetails['autoScroll'];
  /** Hides the end of a sale and the delivery promise. */
  hideSaleEnd?: boolean;
  /** Only one picture for each product, and no cart button for products that need a name. */
  isPlain?: boolean;
  /** Members' prices are shown unless this is false. */
  isZennoMember?: boolean;
  /** The retail service's id of the search that found the products. */
  attributionToken?: string;
  route: { params?: object };
  onPress?: (product: ProductMini) => void;
  /** Called after a product was added to the cart. */
  onAddToCart?: (product: ProductMini) => void;
  onFirstCard?: (height: number) => void;
};

export function ProductRow(props: ProductRowProps) {
  const { products, position: first, collectionId, title, autoScroll = null, isPlain, route, onPress, onAddToCart, onFirstCard } = props;
  return (
    <View style={styles.row}>
      {products.map((product, column) => {
        const position = first + column;
        const isPersonalised = product.jewellery_type === 'personalised';
        return (
          <ProductCard
            key={column}
            item={product}
            index={position}
            page="CollectionPage"
            route={route}
            showCarousel={!isPlain}
            hideCartButton={isPlain && isPersonalised}
            enableCollectionStyles
            hideSaleEnd={props.hideSaleEnd ?? false}
            hideRating={false}
            isZennoMember={props.isZennoMember ?? true}
            isPersonalised={isPersonalised}
            smallMargin={GAP}
            leftMargin={position % 2 === 0 ? GAP : 0}
            width={WIDTH}
            collectionId={collectionId}
            collectionName={title}
            attributionToken={props.attributionToken}
            autoScroll={scrollsByItself(position, autoScroll)}
            scrollLoops={autoScroll?.steps}
            scrollTimeOut={autoScroll?.pauseMs}
            handleOnPress={onPress && (() => onPress(product))}
            onAddToCart={onAddToCart && (() => onAddToCart(product))}
            onLayout={position === 0 ? ({ nativeEvent }) => onFirstCard?.(nativeEvent.layout.height) : undefined}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
