/** The landmark of a place. */
export const placePicture = (placeId: number | string) => `res/ui/adventure/place_${placeId}`;
