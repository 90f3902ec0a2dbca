/*
 * Shows the categories of the trip page's draft and lets them be edited in place. Toggles go into
 * the form at once, but saving waits until the edit is ended with the check. The row holds nothing
 * but whether it is being edited; the chosen categories live in the form.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { strings } from '@/core/texts';
import { KWBText } from '@/ui';
import type { Form } from '@/ui/form';
import { appStyles } from '@/ui/theme';
import { Categories, toggled } from '../Categories';
import type { Category } from '../forms/values';
import type { Draft } from './draft';
import { EditButton } from './EditButton';
import { track } from './track';

interface CategoryRowProps {
  form: Form<Draft>;
  isStill: boolean;
  save: () => void;
}

/** Whether the trip carries passengers, goods or both. */
export const CategoryRow = observer(function CategoryRow({ form, isStill, save }: CategoryRowProps) {
  const [isEditing, setEditing] = useState(false);
  const { categories } = form.values;
  // Inside this function isEditing is still the state before the press. The first press therefore
  // tracks true and saves nothing; the second tracks false and saves.
  function toggleEditing() {
    track('click_edit_category', !isEditing);
    setEditing(!isEditing);
    if (isEditing) save();
  }
  function toggle(category: Category) {
    // This changes the draft alone. The last category can be taken off here; saveDraft then
    // refuses the empty choice with a toast.
    form.change({ categories: toggled(categories, category) });
    track('click_item_category', category);
  }
  const title = strings('input_category');
  return (
    <View style={{ gap: 8 }}>
      <View style={appStyles.row}>
        <KWBText as="heading" style={{ flex: 1 }}>
          {title}
        </KWBText>
        {!isStill && <EditButton title={title} isEditing={isEditing} onPress={toggleEditing} />}
      </View>
      <Categories
        hasTags
        chosen={categories}
        names={['text_category_customer', 'text_category_commodity']}
        disabled={!isEditing || isStill}
        dimmed={isStill}
        onToggle={toggle}
      />
    </View>
  );
});
