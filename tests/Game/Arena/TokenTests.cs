/*
 * Checks how the arena counts, shows and spends the player's battle-area tokens. One test drives
 * the shop button on the arena screen by setting rank and tokens and refreshing it. The other two
 * open the purchase panel through Offer, click their way through the dialogs and read the text
 * that results. The purchase tests load the season first, because the rank and the character on
 * sale come from it.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Arena;

/// <summary>What the player's tokens are good for.</summary>
public sealed class TokenTests : ArenaTest
{
    /// <summary>
    /// The amount that the button shows behind the slash. The test uses it exactly and one below,
    /// so 299 tokens must count nothing at rank 2 while 300 count one.
    /// </summary>
    private const int Price = 300;

    /// <summary>
    /// Looked up again at each use, so it follows the season that is loaded at that moment. The
    /// season's character must exist in the character data.
    /// </summary>
    private static CharacterData Character => CharacterDataManager.Instance.GetCharacterDataById(Arena.GetCurrentSeasonCharacterId())!;

    [Fact]
    public void TheWayToTheShopCountsWhatRankAndTokensCanUnlock()
    {
        Game.Open(GameState.ArenaPanel);
        var goal = Screen.ArenaStoreBtn;
        // With 300 tokens the count grows with the rank: 0 at rank 1, 1 at rank 2 and 3 at rank 4.
        // One token short brings rank 2 back to 0.
        foreach (var (rank, tokens, count) in new[] { (1, Price, 0), (2, Price - 1, 0), (2, Price, 1), (4, Price, 3) })
        {
            Show(rank, tokens);
            // At a count of zero the red point is hidden, yet its text still has to read "0".
            Assert.Equal((count > 0, $"{count}"), (goal.RedPointObj.ActiveSelf, goal.RedPointNumText.Text));
            Assert.Equal($"{tokens}/{Price}", goal.TokenCountText.Text);
        }

        // The character comes after the models.
        foreach (var level in Player.LevelsOf((Kit)Arena.GetLevelKitId())) Player.SetUnlockState(level, true);
        // With the kit's levels unlocked the price stays in the text, because the character's
        // first form is still to be had. Once that is owned too, the text drops to the bare "7"
        // and the bar is full.
        Show(2, 7);
        Assert.Equal($"7/{Price}", goal.TokenCountText.Text);
        Character.AvatarUnlockList.Add(CharacterForm.First);
        Show(2, 7);
        Assert.Equal(("7", 1), (goal.TokenCountText.Text, goal.Fill.FillAmount));

        void Show(int rank, int tokens)
        {
            Arena.Season!.frontSeasonArenaLevel = rank;
            Player.SetGoods(GoodsType.BattleAreaToken, tokens);
            // The button is refreshed by hand once both values are set, so the assertions see the
            // new pair.
            goal.Refresh();
        }
    }

    [Theory]
    [InlineData(NetWorkErrorCode.ARNEA_TOKEN_NOT_ENOUGHT, TextId.ArenaConditionsNotMet)]
    [InlineData(UnknownCode, TextId.RequestFailed)]
    public void ASwapThatIsRefusedIsTold(int code, int text)
    {
        // Rank 2 matches the offer's FirstCondition, so the purchase gets as far as the exchange
        // request and the refusal comes from its answer.
        ArenaBattlePlayerSetup.LoadSeason().data!.frontSeasonArenaLevel = 2;
        Player.SetGoods(GoodsType.BattleAreaToken, 200);
        Offer(new() { ArenaType = ArenaBuyType.KitLevel, Id = (int)PuzzleName.RomanHarbourLighthouse, FirstCondition = 2 });
        Click("ArenaBuyKitPanel/BuyBtn");
        // The refusal is in force just for the confirming click, which sends the request. A code
        // that the game doesn't know ends in the general failure text.
        using (Refuse(NetMessageId.ARENA_TOKEN_EXCHANGE_TOKEN2_MESSAGE, code)) Click("YesBtnObj");
        Assert.Equal(Texts.Get(text), DialogText);
    }

    [Fact]
    public void TheSecondFormIsSoldForItsPiecesAndOnlyOnce()
    {
        ArenaBattlePlayerSetup.LoadSeason();
        // The offer names a character but no form. Owning the first form is what makes the second
        // the one for sale.
        Character.AvatarUnlockList.Add(CharacterForm.First);
        UnlockData offer = new() { ArenaType = ArenaBuyType.Charactor, Id = Character.Id, FirstCondition = 1 };
        var panel = Offer(offer);
        Assert.Equal(Character.GetName(CharacterForm.Second), panel.NameText.Text);
        Click("ArenaBuyKitPanel/BuyBtn");
        Assert.Equal(Texts.Get(TextId.ArenaConditionsNotMet), DialogText);
        Click("YesBtnObj");

        Character.AvatarUnlockList.Add(CharacterForm.Second);
        panel = Offer(offer);
        // With both forms owned the price is hidden, and a click on the buy button leaves this
        // panel on top instead of opening a dialog.
        Assert.False(panel.Price.Owner.ActiveSelf);
        Click("ArenaBuyKitPanel/BuyBtn");
        Assert.Equal(GameState.ArenaBuyKitPanel, Panels.GetCurrentState());
    }

    private ArenaBuyKitPanel Offer(UnlockData offer)
    {
        // An earlier offer's panel is closed and given two frames before the next opens, so
        // callers must use the returned panel and not one they kept.
        Panels.HideUI(GameState.ArenaBuyKitPanel);
        Game.App.Frames(2);
        Panels.ShowUIWithInputData(GameState.ArenaBuyKitPanel, UIGroup.SECOND, offer);
        Game.App.Run(0.3f);
        return Panels.GetObjByGameState(GameState.ArenaBuyKitPanel)!.Get<ArenaBuyKitPanel>()!;
    }
}
