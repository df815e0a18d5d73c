/** The path ends here; a query may follow. */
export const optionalSlashAndParams = "/?(?:[?#].*)?$";

/** Free text, which stands in the same place, begins with "q-". */
export const LOCATION_SLUG = "((?!q-)[A-z0-9-_&]*)";
