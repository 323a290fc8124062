/*
 * Walks through the star road tab of a character, from locked over its first steps to the complete
 * figure. The first test opens the road by unlocking the kit, then counts lit stars and filled
 * lines while they are animated and again after the tab was left and reopened. The second leaves
 * the tab at once and makes sure that the road opens without a tip over another tab.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Tests.Characters;

public sealed class StarRoadTests : CharacterScreenTest
{
    [Fact]
    public void TheStarRoadOpensWithItsKit()
    {
        var character = Record(CharacterEnum.YUKATE);
        Own(CharacterEnum.YUKATE);
        OpenDetails(CharacterEnum.YUKATE);
        Click("StarRoadTab", "StarRoadNeedFinishKitPanelObj");
        Assert.Equal(GameState.CharacterHowToGetNeedKitDialog, Ui.GetCurrentState());
        Assert.False(Find<CharacterDetailsPanel>().Tab<CharacterDetailItemStarRoad>().StepObj.ActiveSelf);

        foreach (var level in Player.GetKitLevelList((Kit)character.MannerData)) Player.SetUnlockState((PuzzleName)level, true);
        character.AstrologyItemList.ForEach(item => Give((GoodsType)item.itemId, 50));
        // The kit's levels were unlocked behind the screen's back, so the road is opened by hand
        // here, and the tabs are switched below to draw it anew.
        CharacterStarRoadManager.Instance.SetStarRoadUnlockVal(character.Id, 1);
        Click("Frame/CloseBtn", "LevelUpTab", "StarRoadTab", "StarRoadBtn", "StarRoadBtn");
        var constellation = Find<CharacterDetailsPanel>().StarRoadObj.Constellation;
        Game.App.RunUntil(() => LitLines() > 0);
        // The line has just begun to fill; a value near 1 would mean that it appeared at once
        // instead of growing.
        Assert.InRange(LitLines(), 0, 0.5f);
        Settle(2);
        // Two steps light two stars, and the one line between them is full.
        Assert.Equal((2, 1), (LitStars(), LitLines()));
        Click("LevelUpTab", "StarRoadTab");
        // No Settle comes before this check, so a reopened tab must show its final state without
        // playing the animation again.
        Assert.Equal((2, 1), (LitStars(), LitLines()));
        while (character.CurAstrology < character.MaxAstrology) Click("StarRoadBtn");
        Settle(2.5f);
        Assert.Equal((character.MaxAstrology, character.MaxAstrology), (LitStars(), LitLines())); // The last line closes the figure.
        Click("LevelUpTab", "StarRoadTab");
        Assert.Equal((character.MaxAstrology, character.MaxAstrology), (LitStars(), LitLines()));
        var tab = Find<CharacterDetailsPanel>().Tab<CharacterDetailItemStarRoad>();
        Assert.Equal(
            (false, true, false), (tab.StepObj.ActiveSelf, tab.StarRoadMaxObj.ActiveSelf, tab.Rate.ArrowImgObj.ActiveSelf));

        int LitStars() => constellation.NodeList.Children.Count(node => node.Children[0].ActiveSelf);

        // A line counts by its filled part, so one full line and one half full give 1.5.
        float LitLines() => constellation.LineList.Children.Sum(line => line.Children[0].Get<Image>()!.FillAmount);
    }

    [Fact]
    public void AStarRoadThatOpensWhileItsTabIsLeftShowsNoTipElsewhere()
    {
        var character = Record(CharacterEnum.YUKATE);
        Own(CharacterEnum.YUKATE);
        foreach (var level in Player.GetKitLevelList((Kit)character.MannerData)) Player.SetUnlockState((PuzzleName)level, true);
        OpenDetails(CharacterEnum.YUKATE);
        Click("StarRoadTab", "LevelUpTab");
        Assert.True(CharacterStarRoadManager.Instance.GetStarRoadUnlockVal(character.Id));
        // The tip could come late, so two seconds pass before its absence means anything.
        Settle(2);
        Assert.False(Ui.IsOpenPanel(GameState.CharactorTipsPanel));
    }
}
