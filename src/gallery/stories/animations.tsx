/*
 * Plays the whole set of animation documents at once, looping, in a grid of two columns. The cells
 * come from the entries of the set, so a document added there appears here without a change, with
 * its name as label and test id.
 */
import { StyleSheet, Text, View } from 'react-native';
import { animations as documents } from '@/icons/animations';
import { Animation } from '@/platform/Animation';
import { GREY } from '@/utils/colors';
import type { Stories } from '../story';

/**
 * The space between cells is padding, which counts within the 50% width. As margin it would be
 * added to it, and two cells would no longer fit in one row.
 */
const styles = StyleSheet.create({
  sheet: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: 10 },
  cell: { width: '50%', padding: 6, alignItems: 'center' },
  player: { width: 170, height: 170, borderRadius: 10, backgroundColor: '#FAF7F6' },
  name: { marginTop: 4, fontFamily: 'reg', fontSize: 11, color: GREY },
});

export const animations: Stories = {
  Animations: {
    'each over and over': (
      <View style={styles.sheet}>
        {Object.entries(documents).map(([name, source]) => (
          <View key={name} style={styles.cell} testID={name}>
            <Animation source={source} autoPlay loop style={styles.player} />
            <Text style={styles.name}>{name}</Text>
          </View>
        ))}
      </View>
    ),
  },
};
