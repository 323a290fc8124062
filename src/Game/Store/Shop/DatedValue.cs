using System.Globalization;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>A number that is stored with its date, and reads as 0 on any other day.</summary>
internal sealed class DatedValue(StoredText stored)
{
    public static string Today => PlayerData.GetLocalCurDate(out _);

    public long Value
    {
        get => stored.Value.Split('_') is [var day, var text, ..] && day == Today
            && long.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : 0;
        set => stored.Value = FormattableString.Invariant($"{Today}_{value}");
    }
}
