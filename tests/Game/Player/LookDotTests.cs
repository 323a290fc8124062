/*
 * Checks when the red dots for heads, frames and cards appear, using PlayerHeadManager on the
 * small tables of SmallWorld.
 */
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Player;

public sealed class LookDotTests : SmallWorld
{
    [Fact]
    public void AHeadCountsOnceAndWhatThePlayerWearsNeedsNoDot()
    {
        var heads = PlayerHeadManager.Instance;
        var before = LookKeys.HeadsOwned.Value;
        for (var i = 0; i < 2; i++) Player.SetLuckyHeadUnlockState(true, "Icon05");
        Assert.Equal(before + 1, LookKeys.HeadsOwned.Value);

        // The frame is put on before it is unlocked, so the unlock finds it in use and must not
        // raise a dot.
        Player.SetPlayerIconBg(PlayerIconBg.IconBg03, isVip: false);
        Player.SetF1HeadBgUnlockState(true, "IconBg03");
        Assert.False(heads.GetIsShowHeadBgRedPoint());
    }

    [Fact]
    public void AMembersCardsHaveADotUntilTheyWereSeen()
    {
        var looks = PlayerHeadManager.Instance;
        VipDataManager.Instance.BuyMonthCardSuccess();
        looks.ResetDataFromServer();
        Assert.True(looks.GetIsShowCardRedPoint());

        // Clearing the entries and updating the count stand for having looked at the cards. The
        // second reset works the dot out anew, so it must stay away after a reload too.
        looks.GetPlayerCardList().ForEach(card => Player.RemovePlayerCardUnlock(card.CardId));
        looks.UpdatePlayerCardNum();
        looks.ResetDataFromServer();
        Assert.False(looks.GetIsShowCardRedPoint());
    }
}
