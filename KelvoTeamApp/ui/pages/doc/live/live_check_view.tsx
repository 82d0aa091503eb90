import { Section } from '~/KelvoTeamApp/ui/components/forms/form_rows';
import { RadioOptions } from '~/KelvoTeamApp/ui/components/forms/radio_options';

type Props = {
  title: string;
  options: readonly { value: number; label: string }[];
  value: number;
  onChange: (value: number) => void;
};

/** Radio buttons below a title. */
export function LiveCheckView({ title, ...choice }: Props) {
  return (
    <Section title={title}>
      <RadioOptions label={title} {...choice} />
    </Section>
  );
}
