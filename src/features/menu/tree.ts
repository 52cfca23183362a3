import type { PageTarget } from '@/navigation/routes';

export const types = {
  category: 'category',
  collection: 'collection',
  collection_without_filter: 'collection_without_filter',
  link: 'link',
} as const;

/** One node of the menu, as the backend sends it. */
export type DrawerMenuItem = {
  /** The ids of a node's children start with its own id. */
  id?: string | number | null;
  title?: string;
  type?: string;
  navigation?: Partial<PageTarget> | null;
  children?: DrawerMenuItem[];
  image?: string;
  tag?: string;
  /** Shows a gift ribbon around the title. */
  isAnimated?: boolean;
};

/** The backend's node that is open as long as no other is. */
const OPEN_AT_FIRST = 'cf1e8c38-028a-449e-a97f-8bd0aee449dd:';

/** A copy in which nodes without an id get one: the parent's id, followed by their position. */
export function assignIds(nodes: DrawerMenuItem[], prefix = ''): DrawerMenuItem[] {
  return nodes.map((node, index) => {
    const numbered = { id: `${prefix}${index}`, ...node };
    return { ...numbered, children: Array.isArray(numbered.children) ? assignIds(numbered.children, pathOf(numbered)) : undefined };
  });
}

export const pathOf = ({ id }: DrawerMenuItem): string => String(id ?? '');

export const isRendered = ({ type }: DrawerMenuItem): boolean => Object.values<unknown>(types).includes(type);

/** Whether a tap expands the node, instead of opening a screen. */
export const isBranch = ({ type }: DrawerMenuItem): boolean => type === types.category || type === types.collection;

/** Whether a node is open: the one that was opened last is, and so are all its parents. */
export const getExpanded = (currentId: string, id: string): boolean => (currentId ? !!id && currentId.startsWith(id) : id === OPEN_AT_FIRST);

/**
 * The current id after a tap on a node. A node is open if the current id begins with its own. Without its last letter that id
 * still begins with the parents' ids, but not with this node's.
 */
export const setExpanded = (isOpen: boolean, id: string): string => (isOpen ? id.slice(0, -1) : id);

export const inPairs = <Item>(items: Item[]): Item[][] => items.flatMap((_, index) => (index % 2 ? [] : [items.slice(index, index + 2)]));
