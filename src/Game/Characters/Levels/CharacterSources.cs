using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Lottery;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Arena;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;

namespace Brenvale.Game.Characters;

/// <summary>Whether the activity that gives a character is running or over.</summary>
public static class CharacterSources
{
    public static (bool IsRunning, bool IsEnded) StateOf(ActivityTypeCharacterEnum source, CharacterEnum character, Kit kit) =>
        source switch
        {
            ActivityTypeCharacterEnum.Direct_Purchase => (true, false),
            ActivityTypeCharacterEnum.ClimbTowerActivity =>
                (ClimbTowerAroundWorldActivityManager.Instance.IsOpen(), ClimbTowerAroundWorldActivityManager.Instance.IsEnd()),
            ActivityTypeCharacterEnum.Fortune => (FortuneManager.Instance.IsActived(), FortuneManager.Instance.IsEnd()),
            ActivityTypeCharacterEnum.Arena or ActivityTypeCharacterEnum.ArenaShop =>
                While(ArenaManager.Instance.IsOpen() == ArenaOpenState.OPEN),
            ActivityTypeCharacterEnum.TravelDiary => (TravelDiaryManager.Instance.IsActived(), TravelDiaryManager.Instance.IsEnd()),
            ActivityTypeCharacterEnum.Gache => (GachaManager.Instance.IsActived(), GachaManager.Instance.IsEnd()),
            ActivityTypeCharacterEnum.DailyGacha => (DailyGachaManager.Instance.IsActived(kit), DailyGachaManager.Instance.IsEnd(kit)),
            ActivityTypeCharacterEnum.DailyGachaUp =>
                (DailyGachaManager.Instance.IsUpActived(kit), DailyGachaManager.Instance.Banner.IsOver(kit)),
            ActivityTypeCharacterEnum.MysteryStore =>
                (SecretDataManager.Instance.IsMysteryStoreActived(), SecretDataManager.Instance.IsMysteryStoreEnd()),
            ActivityTypeCharacterEnum.SecondWorldCityGift => While(SecondWorldManager.Instance.GetSecondWorldIsUnlock()),
            ActivityTypeCharacterEnum.CharacterLottery =>
                (CharacterLotteryManager.Instance.IsActived(character), CharacterLotteryManager.Instance.IsEnd(character)),
            ActivityTypeCharacterEnum.Championships =>
                (ChampionshipsManager.Instance.IsActivedByCharId((int)character), ChampionshipsManager.Instance.IsEnd()),
            _ => (false, false),
        };

    private static (bool IsRunning, bool IsEnded) While(bool isOpen) => (isOpen, !isOpen);
}
