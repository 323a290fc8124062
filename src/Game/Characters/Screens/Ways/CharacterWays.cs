using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Arena;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Characters;

/// <summary>Whether the ways to a character, its pieces and its kit can be taken now.</summary>
internal static class CharacterWays
{
    private static readonly WayStatus Gone = new(IsEnded: true, IsRunning: false, TextId.CharacterSourceLocked);

    private static FortuneManager Fortune => FortuneManager.Instance;

    private static GachaManager Gacha => GachaManager.Instance;

    private static DailyGachaManager Daily => DailyGachaManager.Instance;

    private static DailyTimeGachaManager Timed => DailyTimeGachaManager.Instance;

    private static SecondWorldManager SecondWorld => SecondWorldManager.Instance;

    public static bool IsAvailable(CharactorGetManner manner, CharactorData data, WayOrigin origin) =>
        manner switch
        {
            CharactorGetManner.Direct_Purchase or CharactorGetManner.UnlockLevel => true,
            CharactorGetManner.ClimbTowerActivity => ClimbTowerAroundWorldActivityManager.Instance.IsActived(),
            CharactorGetManner.Fortune => Fortune.IsActived(),
            CharactorGetManner.TravelDiary => TravelDiaryManager.Instance.IsActived(),
            CharactorGetManner.GaCha => Gacha.IsActived() && (origin == WayOrigin.UnivPieceDialog || Gacha.IsCharactorActived(data.Id)),
            CharactorGetManner.DailyGaCha => IsInDailyGacha(data, origin),
            CharactorGetManner.SecondWorldCityGift => SecondWorld.GetSecondWorldIsUnlock(),
            CharactorGetManner.CoinAndProp => origin == WayOrigin.PieceDialog,
            CharactorGetManner.Tower => origin == WayOrigin.KitDialog && TowerDataManager.Instance.IsActived(),
            _ => StatusOf(manner, data) is { IsRunning: true },
        };

    /// <summary>A running fortune tower may give another character.</summary>
    public static bool IsListed(CharactorWay way, CharactorData data) =>
        way.Manner != CharactorGetManner.Fortune || !Fortune.IsActived() || IsOfFortune(data);

    /// <summary>Null for a way that belongs to no activity.</summary>
    public static WayStatus? StatusOf(CharactorGetManner manner, CharactorData data) => manner switch
    {
        CharactorGetManner.Direct_Purchase or CharactorGetManner.UnlockLevel => new(false, true),
        CharactorGetManner.ClimbTowerActivity => WorldTowerStatus(data),
        CharactorGetManner.Fortune => FortuneStatus(data),
        CharactorGetManner.Arena or CharactorGetManner.ArenaShop => new(false, ArenaManager.Instance.IsOpen() == ArenaOpenState.OPEN),
        CharactorGetManner.TravelDiary =>
            TravelDiaryManager.Instance.GetCharactorID() == data.Id ? Of(ActivityTypeCharacterEnum.TravelDiary, data, Gone.TipId) : Gone,
        CharactorGetManner.GaCha =>
            Gacha.kitIds.Contains(data.MannerData) ? new(Gacha.IsEnd((Kit)data.MannerData), Gacha.IsActived(), Gone.TipId) : Gone,
        CharactorGetManner.DailyGaCha => DailyGachaStatus(data),
        CharactorGetManner.MysteryStore => Of(ActivityTypeCharacterEnum.MysteryStore, data),
        CharactorGetManner.SecondWorldCityGift => SecondWorld.GetSecondWorldIsUnlock() ? new(false, HasGiftCity(data)) : new(true, false),
        CharactorGetManner.SevenSign => While(SevenSignManager.Instance.IsActived()),
        CharactorGetManner.CharacterLottery => Of(ActivityTypeCharacterEnum.CharacterLottery, data),
        CharactorGetManner.LimitedCollect =>
            new(LimitedCollectManager.Instance.IsEnd(), LimitedCollectManager.Instance.IsActivedAndContainCharId(data.Id)),
        CharactorGetManner.Championships => Of(ActivityTypeCharacterEnum.Championships, data),
        _ => null,
    };

    /// <summary>The first of the character's ways that gives pieces of its second form now.</summary>
    public static CharactorWay? WayToSecondForm(CharactorData data) => data.Ways.FirstOrDefault(way => GivesSecondForm(way.Manner, data));

    private static bool GivesSecondForm(CharactorGetManner manner, CharactorData data) => manner switch
    {
        CharactorGetManner.Fortune => IsOfFortune(data) && Fortune.IsActived(),
        CharactorGetManner.Championships => ChampionshipsManager.Instance.IsActivedAndContainCharId(data.Id),
        CharactorGetManner.GaCha or CharactorGetManner.DailyGaCha or CharactorGetManner.MysteryStore or CharactorGetManner.CharacterLottery
            or CharactorGetManner.LimitedCollect => StatusOf(manner, data) is { IsRunning: true },
        _ => false,
    };

    private static WayStatus While(bool isRunning, int tipId = 0) => new(!isRunning, isRunning, tipId);

    private static WayStatus Of(ActivityTypeCharacterEnum source, CharactorData data, int tipId = 0)
    {
        var (isRunning, isEnded) = CharacterSources.StateOf(source, data.characterEnum, (Kit)data.MannerData);
        return new(isEnded, isRunning, tipId);
    }

    private static WayStatus? WorldTowerStatus(CharactorData data)
    {
        var tower = ClimbTowerAroundWorldActivityManager.Instance;
        return tower.GetLevelKitId() == data.MannerData ? new(tower.IsEnd(), tower.IsActived(), TextId.CharacterTowerLocked) : null;
    }

    private static bool IsOfFortune(CharactorData data) => Fortune.charactorID == data.Id;

    private static WayStatus FortuneStatus(CharactorData data) =>
        IsOfFortune(data) ? new(!Fortune.GetIsFunctionOpen() || Fortune.IsEnd(), Fortune.GetIsFunctionUnlock(), Gone.TipId) : Gone;

    private static WayStatus DailyGachaStatus(CharactorData data) =>
        Daily.KitIdsAll.Contains(data.MannerData) ? Of(ActivityTypeCharacterEnum.DailyGacha, data, Gone.TipId)
        : Timed.TimeUpKitIds.Contains(data.MannerData) ? While(Timed.IsCurrentKitCanOpenInTimeUp((Kit)data.MannerData), Gone.TipId)
        : Timed.TimeUpCharIds.Contains(data.Id) ? While(Timed.IsCurrentCharactorCanOpenInTimeUp(data.Id), Gone.TipId)
        : Gone;

    private static bool IsInDailyGacha(CharactorData data, WayOrigin origin)
    {
        if (origin == WayOrigin.UnivPieceDialog) return Daily.IsActived();
        var (usual, timed, key) = origin == WayOrigin.KitDialog
            ? (Daily.KitIdsAll, Timed.TimeUpKitIds, data.MannerData)
            : (Daily.CharsAll, Timed.TimeUpCharIds, data.Id);
        if (usual.Contains(key)) return Daily.IsActived() && Daily.CharsAll.Contains(data.Id);
        return timed.Contains(key) && Timed.IsCurrentCharactorCanOpenInTimeUp(data.Id);
    }

    private static bool HasGiftCity(CharactorData data) =>
        data.Ways.FirstOrDefault(way => way.Manner == CharactorGetManner.SecondWorldCityGift) is not { } gift
        || gift.Values.Intersect(SecondWorld.GetCityList()).Any();
}
