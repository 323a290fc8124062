using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Characters;

/// <summary>What the screen of a character makes of the server's answers.</summary>
public sealed class CharacterDetailsStateTests : IDisposable
{
    private readonly PanelStage stage = new();

    public CharacterDetailsStateTests()
    {
        RarityManager.Instance.Init();
        Petra.UpdateInfo(RecordOf(CharacterEnum.PETRA));
        Open(CharacterEnum.PETRA);
    }

    private static CharacterStarLevelManager Upgrades => CharacterStarLevelManager.Instance;

    private static CharacterData Petra => CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.PETRA)!;

    private CharacterDetailsPanel Screen => stage.Panels.GetObjByGameState(GameState.CharacterDetailsPanel)!.Get<CharacterDetailsPanel>()!;

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(CharactorCode.Locked, "Unlock Petra first")]
    [InlineData(144, "Unlock Petra first")]
    [InlineData(CharactorCode.LevelTooLow, "level 7")]
    [InlineData(145, "4")]
    [InlineData(111, "Something went wrong")]
    public void ARefusedUpgradeSaysWhatIsMissing(int code, string reason)
    {
        Upgrades.StarAnswered.Raise(new()
        {
            Failure = NetFailure.Refused,
            Code = code,
            Data = new() { limitLevel = 7, limitViewLevel = 4, charactor = RecordOf(CharacterEnum.PETRA) },
        });
        Assert.Contains(reason, stage.Read(GameState.CharactorTipsPanel, "TipsText"), StringComparison.Ordinal);
    }

    [Fact]
    public void MissingGoodsWithoutAnyWayToThemGetNoTip()
    {
        Upgrades.StarAnswered.Raise(new()
        {
            Failure = NetFailure.Refused,
            Code = CharactorCode.LacksGoods,
            Data = new() { lackItem = new() { itemId = (int)GoodsType.Photo }, charactor = RecordOf(CharacterEnum.PETRA) },
        });
        Assert.False(stage.Panels.IsOpenPanel(GameState.CharactorTipsPanel));
    }

    [Fact]
    public void TheRiseOfAnotherCharacterIsNotCelebratedHere()
    {
        var alice = RecordOf(CharacterEnum.ALICE);
        alice.level = 5;
        Upgrades.LevelAnswered.Raise(new() { Data = new() { charactor = alice } });
        var isCelebrated = Screen.Get<CharacterUpgradeResults>()!.LevelUpObj.Owner.ActiveSelf;
        Assert.Equal((3, false), (Petra.CurrentLevel, isCelebrated));
        Assert.Equal(5, CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.ALICE)!.CurrentLevel);
    }

    [Fact]
    public void AContinentReachedAfterTheTabWasLeftFreesTheArrows()
    {
        var record = RecordOf(CharacterEnum.PETRA);
        (record.curView, record.unlockView, record.unlockSubView) = (1, -1, -1);
        (record.sevenContinents, record.sevenContinentsIndex) = ("0100000", "91");
        Screen.SelectItem(CharacterDetailsUpEnum.Knowledge);
        Screen.SelectItem(CharacterDetailsUpEnum.LevelUp);
        CharacterKnowledgeManager.Instance.KnowledgeAnswered.Raise(new() { Data = new() { charactor = record } });
        Assert.False(CharacterKnowledgeManager.IsCanViewAnimatorPlay);
    }

    [Fact]
    public void TheCharacterWalksToTheNextContinentEvenWhenTheRecordComesMeanwhile()
    {
        Petra.UpdateInfo(Reached("1000000", "00"));
        Screen.SelectItem(CharacterDetailsUpEnum.Knowledge);
        var map = Screen.KnowledgeObj;
        CharacterKnowledgeManager.Instance.KnowledgeAnswered.Raise(new() { Data = new() { charactor = Reached("1100000", "01") } });
        var (start, end) = (map.ContinentNameObjs[0].Owner.LocalPosition, map.ContinentNameObjs[1].Owner.LocalPosition);
        List<float> ways = [];
        while (CharacterKnowledgeManager.IsCanViewAnimatorPlay)
        {
            stage.App.Run(0.1f);
            if (ways.Count(way => way > 0) == 5) map.InitViewMapInfo(Petra);
            ways.Add(Vector3.Distance(start, map.CharacterImage.Owner.LocalPosition));
        }

        Assert.True(ways.Distinct().Count() > 20);
        Assert.Equal(ways.Order(), ways);
        Assert.Equal(end, map.CharacterImage.Owner.LocalPosition);

        static CharactorInfo Reached(string continents, string way)
        {
            var record = RecordOf(CharacterEnum.PETRA);
            (record.unlockView, record.unlockSubView, record.maxView) = (-1, -1, 7);
            record.curView = continents.Count(continent => continent == '1');
            (record.sevenContinents, record.sevenContinentsIndex) = (continents, way);
            return record;
        }
    }

    /// <param name="stages">How many stages behind the second star the next step needs.</param>
    /// <param name="words">What the closed tab says.</param>
    [Theory]
    [InlineData(0, "2 stars")]
    [InlineData(3, "3")]
    public void ClosedKnowledgeTellsWhenItOpens(int stages, string words)
    {
        var record = RecordOf(CharacterEnum.PETRA);
        record.unlockSubView = stages;
        Petra.UpdateInfo(record);
        Screen.SelectItem(CharacterDetailsUpEnum.Knowledge);
        var tab = Screen.Tab<CharacterDetailItemKnowledge>();
        Assert.Contains(words, tab.TxtOpenTip.Text, StringComparison.Ordinal);
        Assert.False(tab.FirstStep.ActiveSelf); // The record tells of no bonuses.
    }

    [Fact]
    public void AFormThatKnowledgeAsksForIsAPictureWithTheWaysToIt()
    {
        var record = RecordOf(CharacterEnum.PETRA);
        (record.unlockView, record.unlockSubView, record.maxView) = (-1, -1, 7);
        record.viewItemList = [new() { itemId = CharacterStarLevelManager.SpecialFlag, itemNum = 1 }];
        Petra.UpdateInfo(record);
        Screen.SelectItem(CharacterDetailsUpEnum.Knowledge);
        var slot = Screen.Tab<CharacterDetailItemKnowledge>().ItemObjs.GetAllBelow<CostSlot>().Single();
        stage.App.RunUntil(() => slot.ItemIcon.Sprite != null);
        Assert.Equal(
            (CharacterPictures.Card(Petra, CharacterForm.Second), false, false),
            (slot.ItemIcon.Sprite!.Name, slot.ItemNum.Owner.ActiveSelf, slot.OwnedText.Owner.ActiveSelf));

        CharacterShowManager.Instance.CurrentCharacter = CharacterEnum.PETRA;
        slot.OnIconClickCallBack();
        var dialog = stage.Panels.GetObjByGameState(GameState.CharacterHowToGetNeedPieceDialog)!.Get<CharacterHowToGetNeedPieceDialog>()!;
        Assert.Contains(Petra.GetName(CharacterForm.Second), dialog.GoodsNameText.Text, StringComparison.Ordinal);
    }

    /// <param name="next">The bonuses after the next continent, as far as the server knows them.</param>
    /// <param name="hasRate">Whether an arrow leads to a higher rate.</param>
    /// <param name="hasLevels">Whether an arrow leads to more levels.</param>
    [Theory]
    [InlineData(new int[0], false, false)]
    [InlineData(new[] { 90 }, true, false)]
    [InlineData(new[] { 90, 4 }, true, true)]
    public void OpenKnowledgeComparesWithTheNextContinent(int[] next, bool hasRate, bool hasLevels)
    {
        var record = RecordOf(CharacterEnum.PETRA);
        (record.unlockView, record.unlockSubView, record.curView, record.maxView) = (-1, -1, 1, 7);
        (record.curViewAttributes, record.nextViewAttributes) = ([50, 3], [.. next]);
        Petra.UpdateInfo(record);
        Screen.SelectItem(CharacterDetailsUpEnum.Knowledge);
        var tab = Screen.Tab<CharacterDetailItemKnowledge>();
        Assert.Equal((hasRate, hasLevels), (tab.Rate.ArrowImgObj.ActiveSelf, tab.Levels.ArrowImgObj.ActiveSelf));
        Assert.Equal(hasLevels, tab.FirstStep.ActiveSelf);

        Screen.KnowledgeObj.ViewLevelUpObj.Show(Petra, "Asia");
        Assert.Equal(hasRate, Screen.KnowledgeObj.ViewLevelUpObj.NextViewUpLevelAddRateText.Owner.ActiveSelf);
    }

    /// <param name="stages">Behind the last of five stars; there are five.</param>
    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void StarsAreCompleteWithTheLastStage(int stages, bool isComplete)
    {
        var record = RecordOf(CharacterEnum.PETRA);
        (record.starLevel, record.starSubLevel) = (5, stages);
        Petra.UpdateInfo(record);
        Screen.SelectItem(CharacterDetailsUpEnum.StarLevelUp);
        var tab = Screen.Tab<CharacterDetailItemStarLevelUp>();
        Assert.Equal((!isComplete, isComplete), (tab.StarPanel.ActiveSelf, tab.MaxStarPanel.ActiveSelf));
    }

    /// <param name="pieces">How many of the ten that her first form needs.</param>
    [Theory]
    [InlineData(9, true)]
    [InlineData(10, false)]
    public void TheLockGoesOnceTheCharacterCanJoin(int pieces, bool isLocked)
    {
        PlayerDataManager.Instance.SetGoods(Petra.GetPieceGoodsType(), pieces);
        Petra.AvatarUnlockList.Clear();
        Screen.Refresh();
        Assert.Equal(isLocked, Screen.LockState.ActiveSelf);
    }

    [Fact]
    public void TheTabsWaitForTheRecord()
    {
        var tab = Screen.Tab<CharacterDetailItemLevelUp>().Owner;
        Assert.True(tab.ActiveSelf);
        Petra.UpdateInfo(new() { id = Petra.Id });
        Screen.Refresh();
        Assert.False(tab.ActiveSelf);
    }

    [Fact]
    public void TheScreenStaysOpenDuringAGuide()
    {
        stage.Panels.ShowUI(GameState.GuideForcePanel);
        Screen.OnClickCloseBtn();
        Assert.True(stage.Panels.IsOpenPanel(GameState.CharacterDetailsPanel));
    }

    [Fact]
    public void OnlyOwnersWalkTheStarRoad()
    {
        Screen.SelectItem(CharacterDetailsUpEnum.StarRoad);
        var tab = Screen.Tab<CharacterDetailItemStarRoad>();
        Assert.True(tab.StarRoadBtn.Interactable);
        Petra.AvatarUnlockList.Clear();
        tab.RefreshCharacterInfo();
        Assert.False(tab.StarRoadBtn.Interactable);
    }

    [Fact]
    public void AStarRoadWhoseKitIsNotReleasedIsNotOpenYet()
    {
        Screen.SelectItem(CharacterDetailsUpEnum.StarRoad);
        var tab = Screen.Tab<CharacterDetailItemStarRoad>();
        Assert.Equal(
            (Texts.Get(TextId.TaskNotOpenYet), false, false),
            (tab.StarRoadUnlockText.Text, tab.KitUnCompleteImg.Owner.ActiveSelf, tab.StepObj.ActiveSelf));
    }

    [Fact]
    public void OnlyTheSecondFormOfThisCharacterTakesTheFirstOnesPlace()
    {
        Assert.Equal(CharacterForm.First, ShownAfter(CharacterEnum.PETRA));
        Petra.AvatarUnlockList.Add(CharacterForm.Second);
        Assert.Equal(CharacterForm.First, ShownAfter(CharacterEnum.ALICE));
        Assert.Equal(CharacterForm.Second, ShownAfter(CharacterEnum.PETRA));
        foreach (var form in new[] { CharacterForm.First, CharacterForm.Second })
        {
            Screen.CollectionBtnObj.OnClickCollectionBtn();
            Assert.Equal(form, ShownAfter(CharacterEnum.ALICE));
        }

        CharacterForm ShownAfter(CharacterEnum unlocked)
        {
            CharacterDataManager.Instance.UnlockChanged.Raise((int)unlocked);
            return Petra.GetName(CharacterForm.First) == Screen.Header.CharacterName.Text ? CharacterForm.First : CharacterForm.Second;
        }
    }

    private static CharactorInfo RecordOf(CharacterEnum character) => new()
    {
        id = (int)character,
        avatarUnLockList = [0],
        level = 3,
        maxLevel = 20,
        maxStarLevel = 5,
        maxSubStarLevel = 5,
        unlockView = 2,
        sevenContinents = "0000000",
    };

    private void Open(CharacterEnum character) =>
        stage.Panels.ShowUIWithInputData(GameState.CharacterDetailsPanel, UIGroup.SECOND, character);
}
