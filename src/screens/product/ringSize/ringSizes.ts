/** Inner diameters in centimetres, from Indian size 1 on. */
const DIAMETERS = [
  1.306, 1.338, 1.369, 1.401, 1.433, 1.465, 1.497, 1.529, 1.561, 1.592, 1.624, 1.656, 1.688, 1.72, 1.752, 1.783, 1.815, 1.847, 1.879, 1.911, 1.943,
  1.975, 2.006, 2.038, 2.07, 2.102, 2.134, 2.166, 2.197, 2.229, 2.261, 2.293, 2.325, 2.357, 2.389, 2.42,
];

export const ringSizeTable = DIAMETERS.map((cm, index) => ({ size: index + 1, circumference: index + 41, cm }));

export const millimetres = (cm: number): string => (cm * 10).toFixed(2);

/** The row that is nearest to a diameter, or the smaller one if two are equally near. The distances are rounded, so that equal ones compare as equal. */
export function findNearestNumber(target: number): number {
  const distances = DIAMETERS.map((cm) => Math.round(Math.abs(cm - target) * 1000));
  return distances.indexOf(Math.min(...distances));
}
