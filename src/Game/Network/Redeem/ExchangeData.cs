using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.TieIns;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Network;

/// <summary>What a gift code stands for.</summary>
public sealed class ExchangeData
{
    /// <summary>The level that the code unlocks; 0 for none.</summary>
    public int Level;

    /// <summary>How many of which goods the code gives.</summary>
    public Dictionary<int, int> Items = [];

    /// <summary>Reads the record and gives the player everything in it; invalid entries are left out.</summary>
    public void FromJson(string content)
    {
        if (Json.ReadMap(content) is not { } data) return;

        if (TryRead(data.GetValueOrDefault("level"), out Level) && Level != 0) Unlock((PuzzleName)Level);
        Items = [];
        foreach (var (key, value) in data.GetValueOrDefault("items") as Dictionary<string, object?> ?? [])
        {
            if (TryRead(key, out var id) && TryRead(value, out var count)) Items[id] = count;
        }

        var player = PlayerDataManager.Instance;
        foreach (var (id, count) in Items) player.SetGoods((GoodsType)id, player.GetGoods((GoodsType)id) + count, 0, true);
    }

    private static void Unlock(PuzzleName level)
    {
        PlayerDataManager.Instance.SetUnlockState(level, true, false);
        if (level != PuzzleName.Tamberlo) return;

        TamberloManager.Instance.RedPointChanged.Raise();
        OstrelMgr.Instance.SendAfData("event_crane_exchange", "1");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_crane_redeem, 1);
    }

    private static bool TryRead(object? value, out int number) =>
        int.TryParse(UserDataManager.ToText(value), NumberStyles.Integer, CultureInfo.InvariantCulture, out number);
}
