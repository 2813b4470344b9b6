/*
 * Pressing the field opens the map page, and the place picked there comes back through the
 * callback into `onEndEditing`. `valuesFor` then spreads that one place over the fields named by
 * `fields`.
 */
import { t } from '#/framework/core/i18n';
import { inForm } from '#/framework/form/inForm';
import { PickedField } from '#/framework/form/PickedField';
import { navigate } from '#/framework/runtime/navigation/navigation';
import type { Place } from '#/platform/places';

interface PlaceProps {
  /** The field that takes the address. */
  addressField?: string;
}

/** A place picked on the map, kept as "latitude,longitude". */
class PlaceField extends PickedField<PlaceProps> {
  protected get prompt() {
    return t('MbFormHardware_defaultContent');
  }

  protected get fields() {
    const { addressField } = this.props;
    return addressField ? [...super.fields, addressField] : super.fields;
  }

  protected valuesFor(place: Place | null) {
    // Values go to names by position, so the coordinates must stay first and the address second.
    // Latitude 31.2 and longitude 121.5 give "31.2,121.5"; a null place gives null for both.
    const values = [place && `${place.latitude},${place.longitude}`, place && place.address];
    return Object.fromEntries(this.fields.map((name, index) => [name, values[index]]));
  }

  protected press() {
    navigate('MapLocation', { callback: (place: Place) => this.onEndEditing(place) });
  }
}

export const MbFormHardware = inForm(PlaceField);
