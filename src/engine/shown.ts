/** Something that draws itself anew when one of its properties changes. */
interface Drawn {
  /** Called after each change of a property marked with `shown`. */
  changed(): void;
}

/** Marks an accessor whose value can be seen: setting it to something else tells the component. */
export function shown<This extends Drawn, Value>(
  accessor: ClassAccessorDecoratorTarget<This, Value>,
  _context: ClassAccessorDecoratorContext<This, Value>,
): ClassAccessorDecoratorResult<This, Value> {
  return {
    set(value) {
      if (accessor.get.call(this) === value) return;
      accessor.set.call(this, value);
      this.changed();
    },
  };
}
