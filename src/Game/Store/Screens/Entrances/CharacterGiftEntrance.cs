/*
 * Leads to the promotion of one character while CharacterDataManager says that it is shown. RoleId
 * picks the character, and the same id decides visibility, picture and the panel's input. A bought
 * promotion refreshes all entrances.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Characters;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The entrance of the character promotion.</summary>
public sealed class CharacterGiftEntrance : OfferEntrance
{
    public ModelPicture Icon = null!;

    protected override GameState Panel => GameState.CharacterPromotionBuyPanel;

    protected override long MillisecondsLeft => CharacterDataManager.Instance.GetCharacterPromotionLeftTimeStamp();

    protected override bool IsOpen => CharacterDataManager.Instance.GetIsShowCharacterGiftEntrance(RoleId);

    /// <summary>
    /// The first configured number counts if it is above 0, so [7, 3] gives 7; a missing config, an
    /// empty list or a leading 0 gives YZNH.
    /// </summary>
    private static int RoleId =>
        AdUserManager.Instance.GetIaaConfigByType(IaaConfigType.CionPop)?.GetContent is [> 0 and var id, ..] ? id : (int)CharacterEnum.YZNH;

    public override void OnRefresh()
    {
        base.OnRefresh();
        // Read after the base refresh; a hidden entrance or an unknown character gets no new
        // picture.
        if (Owner.ActiveSelf && CharacterDataManager.Instance.GetCharacterDataById(RoleId) is { } character) Icon.Show(character);
    }

    public override void OnEnterClick() => Panels.ShowUIWithInputData(Panel, UIGroup.SECOND, RoleId);

    protected override void OnCreated() =>
        this.Listen(CharacterDataManager.Instance.PromotionBought, RefreshAllEntrances);
}
