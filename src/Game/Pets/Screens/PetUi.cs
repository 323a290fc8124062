using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>What the pets' screens have in common.</summary>
internal static class PetUi
{
    /// <summary>Toasts stand below the shown pet.</summary>
    public const float ToastY = -170;

    private static UIManager Ui => UIManager.Instance;

    public static Sprite? IconOf(GoodsType goods) => IconManager.Instance.GetSpriteByIconId(GoodItemsManager.Instance.GetIconId(goods));

    public static Sprite? RarityOf(PetData pet) => RarityManager.Instance.GetRoleRarityMidIconSprite((RarityLevel)pet.RarityLevel);

    /// <summary>Lets won tokens fly to the picture or chip that counts them.</summary>
    public static void FlyTokens(SceneObject counter, int tokens)
    {
        var icon = counter.FindChild("Icon").OrNone() ?? counter;
        if (tokens > 0) Ui.ShowAnimation([CommonAnimationType.PetHomeToken], [icon.Position], UIGroup.SECOND, numArr: [tokens]);
    }

    /// <summary>How many places have a pet, such as "1/3".</summary>
    public static string HomeCount =>
        $"{PetHomeManager.Instance.GetAllPetPoints().Count(point => !point.IsFree())}/{PetHomeManager.Instance.GetAllPetPoints().Count}";

    /// <summary>Says how a pet's move went; after a failure it offers to try again.</summary>
    public static void TellMove(NetReply<PetHomeConfigResData> reply)
    {
        if (!Accept(reply) || reply.Data!.type != PetHomeUpdatePetStateReq.Invite) return;

        var hasTime = PetHomeManager.Instance.GetPetPointInfoById(reply.Data.pos) is { } point && point.HasTime();
        HomeUi.Tell(Texts.Get(hasTime ? TextId.PetSearches : TextId.PetSearchesTomorrow));
    }

    /// <summary>True for a good reply. Otherwise it names the refusal, or offers to send the same request again.</summary>
    public static bool Accept(NetReply reply)
    {
        if (reply.IsRefused) HomeUi.Tell(Texts.Failure(reply.Code));
        else if (!reply.IsOk) RequestDialogs.AskToRetry(TextId.NoConnection, reply.SendAgain);
        return reply.IsOk;
    }

    /// <summary>Opens the sale of a pet that is only sold, else the panel that tells where it comes from and unlocks it.</summary>
    public static PetUnlockPanel? OpenWay(PetData pet)
    {
        if (!pet.IsCanUnlock && pet.GetMannerPieceList is [PetGetManner.Direct_Purchase])
        {
            Ui.ShowUIWithInputData(GameState.BuyPetPanel, UIGroup.SECOND, pet.PetId);
            return null;
        }

        return Ui.ShowUIWithInputData(GameState.PetUnlockPanel, UIGroup.SECOND, (int)pet.PetId).OrNone()?.Get<PetUnlockPanel>();
    }
}
