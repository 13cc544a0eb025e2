import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useLocalization } from '@/hooks';
import { FormCard, FormCardBody, FormCardHeader, HStack, Link, ListItem, Text } from '@/kit';

export type ReviewRow = { label: string; value: ReactNode };

type ReviewCardProps = {
  /** Without one the rows stand alone. */
  title?: string;
  /** Leads back to the step in which this was entered. */
  onEdit?: () => void;
  rows?: readonly ReviewRow[];
  /** In place of rows. */
  children?: ReactNode;
};

/** Shows one part of an application again before it is submitted. */
export function ReviewCard({ title, onEdit, rows = [], children }: ReviewCardProps) {
  const { t } = useLocalization();
  return (
    <FormCard>
      {title && (
        <FormCardHeader>
          <HStack style={styles.header}>
            <Text variant="heading-xxs" style={styles.title}>
              {title}
            </Text>
            {onEdit && (
              <Link onPress={onEdit} textStyle={styles.edit}>
                {t('apply_form_declaration_edit')}
              </Link>
            )}
          </HStack>
        </FormCardHeader>
      )}
      <FormCardBody style={styles.body}>
        {rows.map(({ label, value }) => (
          <ListItem key={label} label={label} value={value} />
        ))}
        {children}
      </FormCardBody>
    </FormCard>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 8 },
  title: { flex: 1 },
  edit: { fontSize: 14 },
  body: { gap: 0 },
});
