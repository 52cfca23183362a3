/*
 * Puts a title and a close button above a scrolling body, which shows whatever children the caller
 * passes. It keeps no state: the caller decides by `visible` whether it is open, and the button
 * and the sheet's own way of closing both call the same `onClose`.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { BottomSheet } from '@/components/windows';
import { CloseIcon } from '@/icons/CloseIcon';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';

type SimilarProductModalProps = { visible?: boolean; onClose: () => void; children?: ReactNode };

export function SimilarProductModal({ visible = false, onClose, children }: SimilarProductModalProps) {
  return (
    <BottomSheet visible={visible} label="Similar Products" onClose={onClose} style={styles.sheet}>
      <View style={styles.header}>
        <AppText role="heading" font="demi" size={18}>
          Similar Products
        </AppText>
        <Pressable role="button" accessibilityLabel="Close" hitSlop={8} onPress={onClose}>
          <CloseIcon clr="black" size={getDynamicWidth(30)} />
        </Pressable>
      </View>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
    </BottomSheet>
  );
}

const SIDE = responsiveWidth(5);

/**
 * Beyond 70% of the height the sheet stops growing and its body scrolls. The body has no padding
 * at the sides, so children can reach both edges and must bring their own margins.
 */
const styles = StyleSheet.create({
  sheet: { maxHeight: '70%' },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: SIDE, paddingBottom: SIDE / 4 },
  content: { paddingBottom: SIDE / 2 },
});
