using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>What the lottery keeps on the device.</summary>
internal static class LotteryKeys
{
    public const string Announced = "CharLotteryIsShowPopPanelTimeKey";

    /// <summary>The free card has been earned and not used yet.</summary>
    public static StoredBool HadWatchAd => Flag("CharLotteryHadWatchAdKey");

    /// <summary>It was earned with an ad ticket, which the server takes with the draw.</summary>
    public static StoredBool OwesAdTicket => Flag("CharLotteryOwesAdTicketKey");

    public static StoredBool HadShuffle => Flag("CharLotteryHadShuffleKey");

    public static StoredBool SingleNoMoreTip => Flag("CharLotterySingleNoMoreTipKey");

    public static StoredBool AllOpenNoMoreTip => Flag("CharLotteryAllOpenNoMoreTipKey");

    public static StoredInt SelectedCharacter => new(Name("CharLotterySelectCharIdKey"), KeyStore.Account);

    /// <summary>Where each turned card lies, by its id; the server knows no positions.</summary>
    public static Dictionary<int, int> Positions
    {
        get => U2Utils.StringToDictWithStr(PositionsText.Value).ToDictionary(pair => pair.Key, pair => IdList.Number(pair.Value));
        set => PositionsText.Value = U2Utils.DicToString(value.ToDictionary(pair => pair.Key, pair => $"{pair.Value}"));
    }

    private static StoredText PositionsText => new(Name("CharLotteryItemsIndexKey"), KeyStore.Account);

    public static void ForgetBoard() => (Positions, HadShuffle.Value) = ([], false);

    private static StoredBool Flag(string key) => new(Name(key), KeyStore.Account);

    private static string Name(string key) => $"{key}_{CharLotteryConfigData.Id}";
}
