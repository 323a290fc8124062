using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Characters;

/// <summary>The tab for knowledge, and the map on which the character walks from continent to continent.</summary>
public sealed class CharacterKnowledgeTests : CharacterPanelTest
{
    private static CharacterKnowledgeManager Knowledge => CharacterKnowledgeManager.Instance;

    /// <param name="stages">How many stages behind the second star the next step needs.</param>
    /// <param name="words">What the closed tab says.</param>
    [Theory]
    [InlineData(0, "2 stars")]
    [InlineData(3, "3")]
    public void ClosedKnowledgeTellsWhenItOpens(int stages, string words)
    {
        var tab = OpenTab<CharacterDetailItemKnowledge>(CharacterDetailsUpEnum.Knowledge, record => record.unlockSubView = stages);
        Assert.Contains(words, tab.TxtOpenTip.Text, StringComparison.Ordinal);
        Assert.False(tab.FirstStep.ActiveSelf); // The record tells of no bonuses.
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
        var tab = OpenTab<CharacterDetailItemKnowledge>(CharacterDetailsUpEnum.Knowledge, record =>
        {
            Open(record);
            record.curView = 1;
            (record.curViewAttributes, record.nextViewAttributes) = ([50, 3], [.. next]);
        });
        Assert.Equal((hasRate, hasLevels), (tab.Rate.ArrowImgObj.ActiveSelf, tab.Levels.ArrowImgObj.ActiveSelf));
        Assert.Equal(hasLevels, tab.FirstStep.ActiveSelf);

        Screen.KnowledgeObj.ViewLevelUpObj.Show(Petra, "Asia");
        Assert.Equal(hasRate, Screen.KnowledgeObj.ViewLevelUpObj.NextViewUpLevelAddRateText.Owner.ActiveSelf);
    }

    [Fact]
    public void APriceOfTheSecondFormIsItsPictureAndLeadsToTheWaysToIt()
    {
        var tab = OpenTab<CharacterDetailItemKnowledge>(CharacterDetailsUpEnum.Knowledge, record =>
        {
            Open(record);
            record.viewItemList = [new() { itemId = CharacterStarLevelManager.SpecialFlag, itemNum = 1 }];
        });
        var slot = tab.ItemObjs.GetAllBelow<CostSlot>().Single();
        Stage.App.RunUntil(() => slot.ItemIcon.Sprite != null);
        Assert.Equal(
            (CharacterPictures.Card(Petra, CharacterForm.Second), false, false),
            (slot.ItemIcon.Sprite!.Name, slot.ItemNum.Owner.ActiveSelf, slot.OwnedText.Owner.ActiveSelf));

        CharacterShowManager.Instance.CurrentCharacter = CharacterEnum.PETRA;
        slot.OnIconClickCallBack();
        var dialog = Stage.Find<CharacterHowToGetNeedPieceDialog>(GameState.CharacterHowToGetNeedPieceDialog);
        Assert.Contains(Petra.GetName(CharacterForm.Second), dialog.GoodsNameText.Text, StringComparison.Ordinal);
    }

    [Fact]
    public void AContinentReachedAfterTheTabWasLeftKeepsTheArrowsFree()
    {
        Screen.SelectItem(CharacterDetailsUpEnum.Knowledge);
        Screen.SelectItem(CharacterDetailsUpEnum.LevelUp);
        Knowledge.KnowledgeAnswered.Raise(new() { Data = new() { charactor = Reached("0100000", "11") } });
        Assert.False(CharacterKnowledgeManager.IsCanViewAnimatorPlay); // It would hold the arrows.
    }

    [Fact]
    public void TheCharacterWalksToTheNextContinentEvenWhenTheRecordComesMeanwhile()
    {
        Petra.UpdateInfo(Reached("1000000", "00"));
        Screen.SelectItem(CharacterDetailsUpEnum.Knowledge);
        var map = Screen.KnowledgeObj;
        Knowledge.KnowledgeAnswered.Raise(new() { Data = new() { charactor = Reached("1100000", "01") } });
        var (start, end) = (map.ContinentNameObjs[0].Owner.LocalPosition, map.ContinentNameObjs[1].Owner.LocalPosition);
        List<float> distances = [];
        while (CharacterKnowledgeManager.IsCanViewAnimatorPlay)
        {
            Stage.App.Run(0.1f);
            var isOnItsWay = distances.Count(distance => distance > 0) == 5;
            if (isOnItsWay) map.InitViewMapInfo(Petra);
            distances.Add(Vector3.Distance(start, map.CharacterImage.Owner.LocalPosition));
        }

        Assert.True(distances.Distinct().Count() > 20); // It walks for three seconds, and neither jumps nor turns back.
        Assert.Equal(distances.Order(), distances);
        Assert.Equal(end, map.CharacterImage.Owner.LocalPosition);
    }

    private static void Open(CharactorInfo record) => (record.unlockView, record.unlockSubView, record.maxView) = (-1, -1, 7);

    /// <param name="continents">A 1 for each of the seven continents that is lit.</param>
    /// <param name="move">The continents from and to which the last step led, counted from 0. They are the same for the first step.</param>
    private static CharactorInfo Reached(string continents, string move)
    {
        var record = RecordOf(CharacterEnum.PETRA);
        Open(record);
        record.curView = continents.Count(continent => continent == '1');
        (record.sevenContinents, record.sevenContinentsIndex) = (continents, move);
        return record;
    }
}
