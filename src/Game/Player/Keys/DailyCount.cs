using System.Globalization;

namespace Brenvale.Game.Player;

/// <summary>A count on this device that is stored with its day, "2025/3/7_2", and so reads as 0 on any other day.</summary>
internal sealed class DailyCount(string name)
{
    private readonly StoredText stored = new(name, KeyStore.Account);

    public int Value
    {
        get => stored.Value.Split('_') is [var day, var count, ..] && day == Today ? IdList.Number(count) : 0;
        set => stored.Value = string.Create(CultureInfo.InvariantCulture, $"{Today}_{value}");
    }

    private static string Today => PlayerDataManager.Instance.GetLocalCurDate(out _);
}
