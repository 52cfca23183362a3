/*
 * Shows the membership slides in a box of fixed height and a button that can be folded; the slides
 * get no props.
 */
import { View } from 'react-native';
import { AnimatedButton } from '@/screens/membership/slides/AnimatedButton';
import { RuvoZenno } from '@/screens/membership/slides/ZennoSlides';
import { Stateful, type Stories } from '../story';

/**
 * Each press passes the opposite of hide, so a second press unfolds the button again.
 */
export const membership: Stories = {
  ZennoSlides: {
    'as the app’s last start stored them': (
      <View style={{ height: 760 }}>
        <RuvoZenno />
      </View>
    ),
  },
  AnimatedButton: {
    'a press folds it': (
      <Stateful initial={false}>
        {(hide, fold) => <AnimatedButton hide={hide} backgroundColor="black" textColor="white" onPress={() => fold(!hide)} />}
      </Stateful>
    ),
  },
};
