/*
 * Draws a plain scrolling screen for comparing fonts by eye. A fixed list of names drives it: each
 * name is both the text of a line and, passed through `fontFamily`, the font of that line. The
 * screen takes no props and holds no state.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { fontFamily } from '@/platform/fonts';

/**
 * The order here is the order on the screen. Some names stand twice, such as 'Coronet' and
 * 'Ballantines', and each entry gets its own line.
 */
const FAMILIES = [
  'MousseScript',
  'Boola_NF',
  'Coronet',
  'Fenway_Park',
  'Kestrel_Script',
  'Feather',
  'bold',
  'reg',
  'demi',
  'Arial-Bold',
  'Agency-Fb',
  'Nirmala',
  'Aries-1',
  'Borel',
  'Cambria',
  'Consolas-Bold-1',
  'Damion-Regular',
  'Dancing-Script',
  'DawningofaNewDay',
  'Default',
  'Dubai-Regular',
  'Gabriola',
  'Norican-Regular',
  'Pharmount',
  'PictorialSignature',
  'Richmond',
  'Segoe-Print',
  'StyleScript-Regular',
  'TTPollsScript',
  'Valentime',
  'Vivace',
  'CassandraPersonal',
  'BallitarCity',
  'Streetwear',
  'ChristmasTime',
  'SanAndreas',
  'DancingScript',
  'Ballantines',
  'Cookie',
  'ALSScript',
  'Boola_NF',
  'Coronet',
  'Fenway_Park',
  'Kestrel_Script',
  'MousseScript',
  'Boola_Medium',
  'MonotypeCorsiva',
  'NewArial',
  'NewNirmala',
  'NewPharmount',
  'Allura',
  'BeancoDemo',
  'Ballantines',
  'BookAntiquaBold',
  'Clrndnk',
  'RuvoFt',
  'SouthernAire',
  'StashRegular',
  'Vivaldi',
  'RuvoFinal',
  'Italianno',
  'MuktaBold',
  'News701',
  'Bodoni',
  'ArialRoundedBold',
];

/** A sample of all fonts: each family's name, written in that font. */
export function Test() {
  // The index serves as the key because the names aren't unique: with the name as key, the two
  // 'Coronet' lines would clash. It is stable, as the list is constant.
  return (
    <SafeAreaView style={styles.screen}>
      <ScrollView>
        {FAMILIES.map((family, line) => (
          <Text key={line} style={[styles.line, { fontFamily: fontFamily(family) }]}>
            {family}
          </Text>
        ))}
      </ScrollView>
    </SafeAreaView>
  );
}

export default Test;

const styles = StyleSheet.create({
  screen: { flex: 1, padding: 20, backgroundColor: 'white' },
  line: { margin: 10, fontSize: 32, textAlign: 'center' },
});
