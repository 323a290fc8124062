using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>
/// A value that belongs to the loaded account: it starts afresh when another account is loaded. Managers keep the
/// server's replies in such fields.
/// </summary>
/// <param name="create">Makes the first value of each account; otherwise it is the type's default.</param>
public sealed class AccountLocal<T>(Func<T>? create = null)
{
    /// <summary>The loaded account's value; a reference, as that of <see cref="AppLocal{T}"/>.</summary>
    public ref T Value
    {
        get
        {
            if (AccountValues.Current.TryGetValue(this, out var found)) return ref ((Cell)found).Value;

            var cell = new Cell();
            if (create is not null) cell.Value = create();
            AccountValues.Current[this] = cell;
            return ref cell.Value;
        }
    }

    private sealed class Cell
    {
        public T Value = default!;
    }
}
