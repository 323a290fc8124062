using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Player;

namespace Brenvale.Game.Tests.Home;

public sealed class FirstVisitTests
{
    [Fact]
    public void ANewPlayerFindsTheWindmillInTheCityAndAtHome()
    {
        using var game = new TestGame(PlayerStage.New);
        var level = new LevelHand(game.App);
        level.WaitForScreen();
        level.FinishLevel();

        foreach (var button in new[] { "ContinueBtn", "RewardCoinBtn" }) Click(button);
        game.App.RunUntil(() => game.Hand.Sight.CanTouch("Windmill"), seconds: 60);
        Assert.True(game.Hand.Sight.Find("Windmill").Get<LevelCardView>()!.postmark.ActiveSelf);
        Assert.True(game.Hand.Sight.Find("DutchCottage").Get<LevelCardView>()!.firstChoiceHand.ActiveSelf);
        foreach (var button in new[] { "backToWorldChoseGuideObj", "MyWorldBtn" }) Click(button);

        Assert.Contains(": 1/", game.App.World.FindComponent<MyWorldPanel>()!.m_collectProgressTxt.Text);
        Assert.Equal(PuzzleName.Windmill, PlayerWorldManager.Instance.GetCurrentPlayerWorldPuzzleName());

        void Click(string button)
        {
            game.App.RunUntil(() => game.Hand.Sight.CanTouch(button), seconds: 60);
            game.App.Run(3);
            game.Hand.Click(button);
            game.App.Run(1);
        }
    }
}
