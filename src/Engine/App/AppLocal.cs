namespace Brenvale.Engine;

/// <summary>
/// A static value that belongs to the running application: a second application in the same process starts with a fresh one.
/// Game code keeps every singleton, static list and static signal in one of these.
/// </summary>
public sealed class AppLocal<T>(Func<T>? create = null)
{
    private readonly int slot = AppSlots.Take();

    /// <summary>The running application's value. It is a reference, which can also be set.</summary>
    public ref T Value
    {
        get
        {
            var cell = (Cell?)App.Current.Slots[slot];
            if (cell is null)
            {
                App.Current.Slots[slot] = cell = new Cell();
                if (create is not null) cell.Value = create();
            }

            return ref cell.Value;
        }
    }

    private sealed class Cell
    {
        public T Value = default!;
    }
}
