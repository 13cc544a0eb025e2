import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FormPage } from '@/forms/form/FormPage';
import { Image } from '@/kit';

type SignInPageProps = {
  /** The page has a header, which keeps clear of the status bar. */
  hasHeader?: boolean;
  /** Stands at the bottom of the screen when there is room. */
  footer?: ReactNode;
  children: ReactNode;
};

/** The page of the screens that welcome somebody: the issuer's logo above one task. */
export function SignInPage({ hasHeader = false, footer, children }: SignInPageProps) {
  const { top } = useSafeAreaInsets();
  return (
    <FormPage paddingTop={hasHeader ? 0 : top + 40}>
      <Image
        source={require('../../../../assets/splash.png')}
        resizeMode="contain"
        style={styles.logo}
      />
      {children}
      {footer ? <View style={styles.footer}>{footer}</View> : null}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  logo: { width: 120, height: 80, alignSelf: 'center' },
  footer: { flexGrow: 1, justifyContent: 'flex-end' },
});
