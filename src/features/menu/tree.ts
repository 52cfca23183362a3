import type { PageTarget } from '@/navigation/routes';

export const types = {
  category: 'category',
  collection: 'collection',
  collection_without_filter: 'collection_without_filter',
  link: 'link',
} as const;

/** One node of the menu, as the backend keeps it. */
export type DrawerMenuItem = {
  /** A path: the ids below a node begin with its own. */
  id?: string | number | null;
  title?: string;
  type?: string;
  navigation?: Partial<PageTarget> | null;
  children?: DrawerMenuItem[];
  image?: string;
  tag?: string;
  /** Its title wears the gift ribbon. */
  isAnimated?: boolean;
};

/** The backend's node that stands open while no other does. */
const OPEN_AT_FIRST = 'cf1e8c38-028a-449e-a97f-8bd0aee449dd:';

/** A copy in which a node without an id has its parent's, followed by its own position. */
export function assignIds(nodes: DrawerMenuItem[], prefix = ''): DrawerMenuItem[] {
  return nodes.map((node, index) => {
    const numbered = { id: `${prefix}${index}`, ...node };
    return { ...numbered, children: Array.isArray(numbered.children) ? assignIds(numbered.children, pathOf(numbered)) : undefined };
  });
}

export const pathOf = ({ id }: DrawerMenuItem): string => String(id ?? '');

export const isRendered = ({ type }: DrawerMenuItem): boolean => Object.values<unknown>(types).includes(type);

/** Opens in place instead of leading somewhere. */
export const isBranch = ({ type }: DrawerMenuItem): boolean => type === types.category || type === types.collection;

/** The node that was opened last is open, and all above it. */
export const getExpanded = (currentId: string, id: string): boolean => (currentId ? !!id && currentId.startsWith(id) : id === OPEN_AT_FIRST);

/** The current id after a tap on a branch. Cut by a letter, an id still begins with its parent's. */
export const setExpanded = (isOpen: boolean, id: string): string => (isOpen ? id.slice(0, -1) : id);

export const inPairs = <Item>(items: Item[]): Item[][] => items.flatMap((_, index) => (index % 2 ? [] : [items.slice(index, index + 2)]));
