/*
 * Exercises the guides that lead the player by a hand to characters, upgrades and the surplus of
 * draws. Tests set a guide back to unfinished, provide or withhold what it needs, enter the
 * gallery or the show from the matching scene, and call FollowHand once for each step the guide
 * should take. A missing step therefore fails in its wait, and the asserts check where the guide
 * ended and whether it counts as finished.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Tests.Characters;

public sealed class CharacterGuideTests : CharacterScreenTest
{
    [Fact]
    public void TheHandLeadsFromTheCardToTheFirstCharacter()
    {
        // Despite its name, the call with false leaves the guide unfinished, so that it can begin.
        GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.ExchangeCharacter, false);
        Ui.ShowCharactersPanelByEnterType((int)CharacterEnum.LILI, showHand: true);
        FollowHand();
        FollowHand();
        WatchReveal();

        Assert.True(Record(CharacterEnum.LILI).IsUnlocked());
        Assert.Equal(GameState.CharactorsPanel, Ui.GetCurrentState());
    }

    [Theory]
    [InlineData(GuideIdType.CharacterUp2, AchievementFromScene.CharactorUpLevel2Guide, 1)]
    [InlineData(GuideIdType.CharacterUpStar, AchievementFromScene.CharactorUpStarGuide, 2)]
    public void AnUpgradeGuideEndsInTheUpgradeDialog(GuideIdType guide, AchievementFromScene from, int steps)
    {
        Progression.FinishLevels(28);
        Own(CharacterEnum.LILI);
        // The materials have to be there before the gallery opens, since an upgrade guide does not
        // start without them.
        foreach (var goods in new[] { GoodsType.Coin, GoodsType.Charactor_UpLevel, GoodsType.Charactor_UpStar }) Give(goods, 100);
        OpenGallery();
        GuideHelper.Instance.ForceFinishModule(guide, false);
        Ui.ShowCharactersPanelByEnterType((int)CharacterEnum.LILI, showHand: true, fromScene: from);
        Settle();
        // The forced guide may already point at the card; if it does not, the test taps the card
        // itself. The steps counted below begin after that.
        if (Ui.IsOpenPanel(GameState.GuideForcePanel)) FollowHand();
        else TapCard(CharacterEnum.LILI);
        for (var i = 0; i < steps; i++) FollowHand();

        Assert.Equal(GameState.CharactorLevelUpPanel, Ui.GetCurrentState());
        Assert.True(GuideHelper.Instance.IsGuideFinished(guide));
    }

    [Theory]
    [InlineData(GuideIdType.CharacterUp2, GoodsType.Charactor_UpLevel)]
    [InlineData(GuideIdType.CharacterUpStar, GoodsType.Charactor_UpStar)]
    public void AnUpgradeGuideWaitsUntilThePlayerHasItsMaterial(GuideIdType guide, GoodsType material)
    {
        Progression.FinishLevels(28);
        Own(CharacterEnum.LILI);
        GuideHelper.Instance.ForceFinishModule(guide, false);
        // Levels and character are in place here, so the missing material is the only thing that
        // the gift of 2 below changes.
        Assert.False(GuideHelper.Instance.IsCanStartGuide(guide));

        Give(material, 2);

        Assert.True(GuideHelper.Instance.IsCanStartGuide(guide));
    }

    /// <param name="steps">A way to a tab and an explanation for each kind of surplus that a draw has brought.</param>
    [Theory]
    [InlineData(true, false, 2)]
    [InlineData(false, true, 2)]
    [InlineData(true, true, 4)]
    public void SurplusPiecesAndCrystalsOfADrawAreExplainedOnTheCharactersTabs(bool hasPieces, bool hasCrystals, int steps)
    {
        Own(CharacterEnum.LILI);
        GuideMgr.Instance.ForceFinishModule(GuideModuleKeys.GachaCrystalAndPiece, false);
        // Only the armed kinds are to be explained, at two steps each: both together take 4.
        if (hasPieces) RepeatGuide.Piece.Arm();
        if (hasCrystals) RepeatGuide.Crystal.Arm();
        CharacterShowManager.Instance.ShowCharacter(CharacterEnum.LILI, AchievementFromScene.GachaGuide);
        for (var i = 0; i < steps; i++) FollowHand();

        // A kind that was not armed must not be marked as done, so the flags come out as they went
        // in, and nothing may remain due.
        Assert.Equal((hasPieces, hasCrystals, false), (RepeatGuide.Piece.IsDone, RepeatGuide.Crystal.IsDone, GachaGuides.IsDue));
        Assert.False(Ui.IsOpenPanel(GameState.GuideForcePanel));
    }

    [Fact]
    public void GuidesThatAreOverOrLackTheirMaterialDoNotBegin()
    {
        Own(CharacterEnum.LILI);
        // These two guides are unfinished but their materials are not given, while the guides of
        // the other two scenes were not set back.
        GuideHelper.Instance.ForceFinishModule(GuideIdType.CharacterUp2, false);
        GuideHelper.Instance.ForceFinishModule(GuideIdType.CharacterUpStar, false);
        AchievementFromScene[] scenes =
        [
            AchievementFromScene.CharactorUpLevel2Guide, AchievementFromScene.CharactorUpStarGuide, AchievementFromScene.GachaGuide,
            AchievementFromScene.KnowledgeAndRoadGuide,
        ];
        foreach (var scene in scenes)
        {
            CharacterShowManager.Instance.ShowCharacter(CharacterEnum.LILI, scene);
            WaitFor(GameState.CharacterDetailsPanel);
            Settle();
            Assert.False(Ui.IsOpenPanel(GameState.GuideForcePanel), $"{scene}");
            CharacterUi.LeaveShow();
            // The show has to be left completely before the next round, or the next character
            // would be requested while the old scene is still up.
            Game.App.RunUntil(() => !CharacterShowManager.Instance.IsEnterScene);
            Settle();
        }
    }

    /// <summary>
    /// Does one step of a guide: waits for the panel, lets it settle so that the target stands
    /// still, and clicks. It needs a step whose target has a Rect and throws otherwise.
    /// </summary>
    private void FollowHand()
    {
        WaitFor(GameState.GuideForcePanel);
        Settle(1);
        // Clicks a point on the screen and not the target object, so the touch has to get through
        // the guide panel as a player's would.
        Game.Hand.Click(Find<GuideForcePanel>().Step.Target!.Rect!.ScreenArea.Centre);
        Settle();
    }
}
