/*
 * Plays a new player through the tutorial up to the first character, once straight through and
 * once with a restart in the middle. The steps run in the order the guide shows them, and the
 * local helpers wait for a panel or button before they touch it. A last restart then shows that
 * the character was saved and that its guide does not come back.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Tests.Journey;

namespace Brenvale.Game.Tests.Characters;

public sealed class FirstCharacterTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AfterTheSeventhLevelTheTutorialLeadsToTheFirstCharacter(bool restartsHalfway)
    {
        using var game = new TestGame(PlayerStage.New);
        new LevelHand(game.App).FinishLevel();
        Progression.FinishLevels(7);
        Click("ClaimBtn");
        AcceptCard();
        Click("myHighLightObj");
        if (restartsHalfway)
        {
            // After the restart the card panel comes up again, so it is accepted a second time
            // before both runs go on from the same highlight.
            game.Restart();
            Click("mainPageBtn", "firstWorldBtn");
            AcceptCard();
            Click("myHighLightObj");
        }

        Click("myHighLightObj", "myHighLightObj");
        WaitFor(GameState.CharactorGetTipsPanel);
        Click("Background");
        WaitFor(GameState.CharactorsPanel);

        game.Restart();
        game.App.Run(3);
        Assert.True(CharacterDataManager.Instance.CharacterIsUnlocked((int)CharacterEnum.LILI));
        Assert.NotEqual("Guide_CharacterGet", Milestones.ShownModule);

        void WaitFor(GameState panel) => game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(panel), 60, wanted: $"{panel}");

        void AcceptCard()
        {
            WaitFor(GameState.ExchangeCharactorPanel);
            game.App.Run(1);
            game.Hand.Click(UIManager.Instance.GetObjByGameState(GameState.ExchangeCharactorPanel)!.GetBelow<Button>()!.Owner);
        }

        void Click(params string[] buttons)
        {
            foreach (var button in buttons)
            {
                // A button may still be covered or absent after the click before it, so the name
                // is polled for up to 60 seconds.
                game.App.RunUntil(() => game.Hand.Sight.CanTouch(button), seconds: 60, wanted: button);
                game.App.Run(3);
                game.Hand.Click(button);
                game.App.RunUntilIdle();
            }
        }
    }
}
