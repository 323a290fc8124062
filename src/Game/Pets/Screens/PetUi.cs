using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Network;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Pets;

/// <summary>What the pets' screens have in common.</summary>
internal static class PetUi
{
    private static UIManager Ui => UIManager.Instance;

    public static Sprite? IconOf(GoodsType goods) => IconManager.Instance.GetSpriteByIconId(GoodItemsManager.Instance.GetIconId(goods));

    public static Sprite? RarityOf(PetData pet) => RarityManager.Instance.GetRoleRarityMidIconSprite((RarityLevel)pet.RarityLevel);

    public static void OfferRetry(NetReply reply, int text) =>
        HomeUi.Ask(Texts.Get(text), reply.SendAgain, yesText: Texts.Get(TextId.Retry), noText: Texts.Get(TextId.Cancel));

    /// <summary>Opens the sale of a pet that is only sold, else the panel that tells where it comes from and unlocks it.</summary>
    public static PetUnlockPanel? OpenWay(PetData pet)
    {
        if (!pet.IsCanUnlock && pet.GetMannerPieceList is [PetGetManner.Direct_Purchase])
        {
            Ui.ShowUIWithInputData(GameState.BuyPetPanel, UIGroup.SECOND, pet.m_PetId);
            return null;
        }

        return Ui.ShowUIWithInputData(GameState.PetUnlockPanel, UIGroup.SECOND, (int)pet.m_PetId).OrNone()?.Get<PetUnlockPanel>();
    }
}
