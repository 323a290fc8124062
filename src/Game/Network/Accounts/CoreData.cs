/*
 * Reduces a whole save to a few figures by which two saves can be compared. OfThisDevice takes
 * them from the live managers, while Read takes them from a cloud save's JSON, where GetValue
 * turns what is stored into text and GetNumber parses that text.
 */
using System.Globalization;
using System.Text.Json;
using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Network;

/// <summary>A summary of a save, for a player who has to choose between two.</summary>
public sealed class CoreData
{
    /// <summary>There is no save yet.</summary>
    public bool IsNewData = true;

    public string PlayerNameKey = "";
    public int Bren_diamond;
    public int Bren_coin;
    public int UpstairDelayGoods;
    public int TipsNum;
    public int RoleCount;
    public int LevelCompleteCount;

    /// <summary>Sums up what the player has now.</summary>
    public static CoreData OfThisDevice()
    {
        var player = PlayerDataManager.Instance;
        // IsNewData keeps its default, true, whatever the player has, so it tells something only
        // in a summary from Read.
        return new CoreData
        {
            PlayerNameKey = player.GetPlayerName(),
            Bren_diamond = player.GetGoods(GoodsType.Diamond),
            Bren_coin = player.GetGoods(GoodsType.Coin),
            UpstairDelayGoods = UserDataManager.Instance.GetInt("UpstairDelayGoods"),
            TipsNum = player.GetGoods(GoodsType.Tip),

            // At a login the characters themselves come later.
            RoleCount = Math.Max(CharacterDataManager.Instance.UnlockedCharacterCount, player.GetUnlockedCharacterCount()),
            LevelCompleteCount = player.FinishLevelNum,
        };
    }

    /// <summary>Sums up a cloud save; null for an unreadable one.</summary>
    public static CoreData? Read(string save)
    {
        if (Json.ReadMap(save) is not { } data) return null;
        try
        {
            // Each fallback is worked out before the key is looked up, so a malformed characters
            // value fails the read even where "roleCount" is present.
            return new CoreData
            {
                IsNewData = data.Count == 0,
                PlayerNameKey = GetValue(data, "playerNameKey", GetValue(data, "userId", "")),
                Bren_diamond = GetNumber(data, "bren_diamond"),
                Bren_coin = GetNumber(data, "bren_coin"),
                UpstairDelayGoods = GetNumber(data, "UpstairDelayGoods"),
                TipsNum = GetNumber(data, "TipsNum", PlayerDataManager.TipsDefaultValue),
                RoleCount = GetNumber(data, "roleCount", GetNumber(data, PlayerKeys.Characters.Name)),
                LevelCompleteCount = GetNumber(data, "levelComplete", CountFinishedLevels(data)),
            };
        }
        catch (Exception problem) when (problem is FormatException or OverflowException)
        {
            // One malformed or oversized number discards the whole summary, so no half-read save
            // is put before the player.
            return null;
        }
    }

    /// <summary>
    /// Enum.GetValues repeats a value that has several names; without Distinct such a level would
    /// count twice.
    /// </summary>
    private static int CountFinishedLevels(Dictionary<string, object?> data) =>
        Enum.GetValues<PuzzleName>().Distinct().Count(level => GetValue(data, PlayerKeys.LevelFinished(level).Name, "") == "1");

    private static int GetNumber(Dictionary<string, object?> data, string key, int fallback = 0) =>
        int.Parse(GetValue(data, key, fallback.ToString(CultureInfo.InvariantCulture)), CultureInfo.InvariantCulture);

    /// <summary>A list, also one that was stored as text, stands for its last value.</summary>
    private static string GetValue(Dictionary<string, object?> data, string key, string fallback)
    {
        // Empty text counts as missing and gives the fallback. "[3,7]" gives "7", but "[]" stays
        // as it is, and GetNumber then throws a FormatException that makes Read return null.
        var text = UserDataManager.ToText(data.GetValueOrDefault(key));
        if (text == "") return fallback;
        return text[0] == '[' && Json.TryRead<List<JsonElement>>(text, out var list) && list.Count > 0 ? list[^1].ToString() : text;
    }
}
