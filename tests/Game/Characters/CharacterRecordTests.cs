/*
 * Checks the rules that follow from character records alone: the order of the gallery, red dots,
 * missions and the timing of the map's light. Tests set levels, forms and goods directly, then ask
 * the record or a manager. Many checks come in pairs, just before and just after the one change
 * that should turn the answer. The data lives in shared managers, so each step builds on what the
 * steps before it have set.
 */
using Brenvale.Game.Characters;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Tests.Characters;

public sealed class CharacterRecordTests : CharacterTest
{
    [Fact]
    public void TheGalleryListsUnlockableThenOwnedThenRareCharacters()
    {
        Own(CharacterEnum.YUKATE);
        // These ten pieces make a character unlockable, which puts it ahead of the owned one.
        Give(GoodsType.BEERGRIL_First_Piece, 10);
        Player.FinishLevelNum = 6;
        Assert.Equal([13, 10, 3, 47], Ids(0).Take(4));

        // The seventh finished level makes character 1 unlockable too. It comes after 13 and
        // before 10, which is owned.
        Player.FinishLevelNum = 7;
        Assert.Equal([13, 1, 10], Ids(0).Take(3));

        // The same list from the server takes 13 out of the gallery and leaves 51 in it. The tab
        // for owned characters holds only 10.
        Characters.UpdateCharacterShowStatusFromServer([13, 51]);
        Assert.Equal([10], Ids(1));
        Assert.Equal((false, true), (Ids(0).Contains(13), Ids(0).Contains(51)));

        static List<int> Ids(int tag) => Characters.GetCharactorDatasByTag(tag).ConvertAll(data => data.Id);
    }

    [Fact]
    public void APieceTellsWhoseItIs()
    {
        var owner = Characters.GetCharacterByPieceType(GoodsType.BEERGRIL_First_Piece)!.GetName();
        Assert.Equal(
            $"Collect them to unlock {owner}, and to widen {owner}'s knowledge.",
            GoodItemsManager.Instance.GetGoodsDescription(GoodsType.BEERGRIL_First_Piece));
    }

    [Fact]
    public void OnlyOpenAndOwnedCharactersHaveDots()
    {
        // There are plenty of goods and all kits are open, so goods and levels cannot be the
        // reason for a missing dot. Nobody is owned, and that alone keeps the dots away.
        foreach (var type in Enum.GetValues<GoodsType>()) Player.SetGoods(type, 10_000);
        foreach (var data in Characters.AllCharacterDatas) UnlockKit((Kit)data.MannerData);
        Assert.Equal([], Characters.AllCharacterDatas.Where(data => data.IsCanUpLevelOrStar()).Select(data => data.CharacterEnum));
        Assert.True(Characters.IsHadCanUnlockCharacter());

        // Once the server's list names every character, none is left to unlock, though the goods
        // are still there.
        Characters.UpdateCharacterShowStatusFromServer(Characters.AllCharacterDatas.ConvertAll(data => data.Id));
        Assert.False(Characters.IsHadCanUnlockCharacter());

        static void UnlockKit(Kit kit) => Player.GetKitLevelList(kit).ForEach(level => Player.SetUnlockState((PuzzleName)level, true));
    }

    [Fact]
    public void TheOwnerOfAPetThatCanBeUnlockedHasADot()
    {
        // The owner has no dot of his own at this level, so the dot after the next step can come
        // only from the pet.
        Record(CharacterEnum.PNC).SetSimpleData(new() { level = 9, starLevel = 3, avatarUnLockList = [0] });
        Assert.False(Record(CharacterEnum.PNC).IsCanUpLevelOrStar());

        Player.SetGoods(PetDataManager.Instance.GetPetDataByPetId(PetEnum.PNCM)!.PetNormalUnlockType, 10);
        Assert.True(Record(CharacterEnum.PNC).IsCanUpLevelOrStar());
    }

    [Fact]
    public void AKnowledgeMapThatHasJustOpenedHasADotUntilItIsSeen()
    {
        var alice = Record(CharacterEnum.ALICE);
        // The two values of -1 open the knowledge map. The dot stands for a map that has not been
        // seen, and marking it as seen takes it away.
        alice.UpdateInfo(new() { level = 9, starLevel = 3, avatarUnLockList = [0], unlockView = -1, unlockSubView = -1 });
        Assert.True(alice.IsCanUpLevelOrStar());

        CharacterKnowledgeManager.Instance.SetHasShowedViewAfterUnlock(alice.Id, true);
        Assert.False(alice.IsCanUpLevelOrStar());
    }

    [Fact]
    public void AnotherAccountStartsWithoutTheProgressOfTheLast()
    {
        Record(CharacterEnum.ALICE).UpdateInfo(new() { level = 9, avatarUnLockList = [0], unlockView = -1, unlockSubView = -1 });
        UserDataManager.Instance.UserInfoData = new() { ["userId"] = 8 };
        UserDataManager.Instance.SwitchAccount();

        // The record is looked up again after the switch, not kept from before it.
        var fresh = Record(CharacterEnum.ALICE);
        Assert.Equal((0, false, false), (fresh.CurrentLevel, fresh.IsUnlocked(), fresh.IsKnowledgeOpen()));
    }

    [Fact]
    public void MoreStarsMakeUpForSubStarsOnAMission()
    {
        Record(CharacterEnum.ALICE).SetSimpleData(new() { level = 9, starLevel = 3, avatarUnLockList = [0] });
        Record(CharacterEnum.PETRA).SetSimpleData(new() { level = 9, starLevel = 2, starSubLevel = 2, avatarUnLockList = [0] });
        // The mission asks for 2 stars and 3 sub-stars. Alice has 3 stars and no sub-stars and may
        // go, while Petra has just 2 stars and falls short with 2 sub-stars.
        Assert.Equal([2], Free());

        // Alice, number 2, is now away on a mission, so nobody is free.
        Characters.UpdateDispatchStatus(1, [2]);
        Assert.Empty(Free());

        static IEnumerable<int> Free() =>
            Characters.Owned.Where(data => data.Dispatch.CanGo(1, data, level: 5, star: 2, subLevel: 3)).Select(data => data.Id);
    }

    [Fact]
    public void AFinishedLevelGetsItsDotOnceItsCharacterCanMoveIn()
    {
        var links = CharacterSublimationManager.Instance;
        var link = links.LevelToCharacterConfigs.Values.First(link => link.CharacterId == CharacterEnum.PETRA);
        Player.SetFinishStatus(link.LevelId, true);
        // One level below the limit gives the first mark but not the second. At the limit itself
        // both are set, so the limit is inclusive.
        Record(CharacterEnum.PETRA).SetSimpleData(new() { level = link.LimitLevel - 1, avatarUnLockList = [0] });
        Assert.Equal((true, false), Marks());

        Record(CharacterEnum.PETRA).SetSimpleData(new() { level = link.LimitLevel, avatarUnLockList = [0] });
        Assert.Equal((true, true), Marks());

        // Placing the character clears the second mark. The first stays, since it does not depend
        // on the placing.
        links.CharacterSublimationData.SetLevelSublimateState(link.LevelId, true);
        Assert.Equal((true, false), Marks());

        (bool, bool) Marks() => (links.IsRedDotByEveryLevelShowLog(link.LevelId), links.IsRedDotByEveryLevel(link.LevelId));
    }

    [Fact]
    public void TheMapsLightSpeedsUpAndSlowsDownAlike()
    {
        var pauses = CharacterKnowledgeManager.Instance.AnimationTime(7, 3);
        Assert.Equal((24, 0.447f), (pauses.Count, MathF.Round(pauses[0], 3)));
        // The list reads the same backwards, so the pauses at the end mirror those at the start.
        Assert.Equal(pauses, Enumerable.Reverse(pauses));
        Assert.Equal(29, CharacterKnowledgeManager.Instance.AnimationTime(2, 1).Count);
    }
}
