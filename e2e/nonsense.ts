const each = (fields: string, value: unknown) => Object.fromEntries(fields.split(' ').map((field) => [field, value]));

/** Invalid data that a link could pass to any route. Much of it has a valid type, so it gets through `validData` and reaches the screens. */
export const NONSENSE = {
  ...each('title displayTitle points price billData navigation location_id variant', { odd: [null] }),
  ...each('name handle heading description pageName shared mode item orderMini info filter address', 7),
  ...each('id url', 'nowhere'),
  ...each('images orderItems cartItems', [{}]),
  isEdit: true,
};
