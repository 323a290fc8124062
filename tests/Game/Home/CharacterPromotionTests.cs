/*
 * Checks when the city list offers a promoted character to a player of an ad campaign. The
 * campaign begins while the game is set up; the test then sets progress and ownership, visits home
 * and clicks through to the city list, where the panel either opens or does not.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Characters;
using Brenvale.Game.Tests.Ads;

namespace Brenvale.Game.Tests.Home;

/// <summary>The character that the city list offers to players whom a campaign for ads has brought.</summary>
public sealed class CharacterPromotionTests : IDisposable
{
    private readonly TestGame game = new(PlayerStage.FirstCity, _ => AdCampaign.Begin());

    public void Dispose() => game.Dispose();

    /// <param name="missing">The models that are missing to the offer.</param>
    [Theory]
    [InlineData(0, false, true)]
    [InlineData(1, false, false)]
    [InlineData(0, true, false)]
    public void ItWaitsForItsModelsAndIsForWhoLacksTheCharacter(int missing, bool isOwned, bool isOffered)
    {
        var rule = AdUserManager.Instance.GetIaaConfigByType(IaaConfigType.CionPop)!;
        // Zero missing puts the count right on the configured condition, one missing just below
        // it.
        PlayerDataManager.Instance.SetLevelCompleteCount(rule.ConditionVal[0] - missing);
        if (isOwned) CharacterDataManager.Instance.GetCharacterDataById(rule.GetContent[0])!.AvatarUnlockList.Add(CharacterForm.First);
        HomeVisit.Begin();
        // Leaves no other pop-up in the queue that could open in place of the offer.
        PopupWindowManager.Instance.Orders[GameState.MainUI].RemoveAll(state => state != GameState.CharacterPromotionBuyPanel);
        foreach (var button in new[] { "mainPageBtn", "firstWorldBtn" })
        {
            game.App.RunUntil(() => game.Hand.Sight.CanTouch(button), seconds: 60);
            game.Hand.Click(button);
            game.Settle(1);
        }

        Assert.Equal(isOffered, UIManager.Instance.IsOpenPanel(GameState.CharacterPromotionBuyPanel));
    }
}
