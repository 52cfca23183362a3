/*
 * Frames a piece of information as a bottom sheet, with a coloured band for the title and the
 * close button above a scrolling body. The caller holds the open state and must set `visible` to
 * false in `onClose`, because nothing here hides the sheet by itself. The title is both the
 * visible heading and the label of the sheet.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { AppText } from '@/components/AppText';
import { BottomSheet } from '@/components/windows';
import { CloseIcon } from '@/icons/CloseIcon';
import { LinearGradient } from '@/platform/LinearGradient';
import { getDynamicWidth, responsiveWidth } from '@/utils/sizing';
import { ACROSS, GOLD_BAND, ROW } from './looks';

type InfoSheetProps = { visible: boolean; title: string; isCentred?: boolean; onClose: () => void; children: ReactNode };

/** A sheet of information with a golden header. A tap beside it doesn't close it. */
export function InfoSheet({ visible, title, isCentred = false, onClose, children }: InfoSheetProps) {
  return (
    <BottomSheet visible={visible} label={title} onClose={onClose} staysOnTap style={styles.sheet}>
      <LinearGradient colors={GOLD_BAND} {...ACROSS} style={styles.band}>
        <AppText role="heading" font="demi" size={18} align={isCentred ? 'center' : 'left'} style={[styles.title, isCentred && styles.centred]}>
          {title}
        </AppText>
        <Pressable role="button" accessibilityLabel="Close" hitSlop={10} onPress={onClose} style={styles.close}>
          <CloseIcon clr="black" />
        </Pressable>
      </LinearGradient>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
    </BottomSheet>
  );
}

/**
 * The button's size is also the left margin of a centred title. The title fills only the space
 * beside the button, so without that margin its middle would sit clearly left of the sheet's
 * middle.
 */
const CLOSE = getDynamicWidth(30);

/**
 * Half of `CLOSE` as the radius turns the square button into a circle.
 */
const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  band: { ...ROW, gap: 8, paddingHorizontal: responsiveWidth(5), paddingVertical: getDynamicWidth(10) },
  title: { flex: 1 },
  centred: { marginLeft: CLOSE },
  close: { width: CLOSE, height: CLOSE, alignItems: 'center', justifyContent: 'center', borderRadius: CLOSE / 2, backgroundColor: 'white' },
  content: { padding: responsiveWidth(5) },
});
