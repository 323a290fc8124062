/*
 * Counts down the time that CharacterDataManager keeps for the gift and opens its dialog with the
 * product as input.
 */
using Brenvale.Game.Characters;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>The entrance of the gift that follows a rare character.</summary>
public sealed class RoleGetGiftEntrance : OfferEntrance
{
    protected override GameState Panel => GameState.CharacterSaleGiftDialog;

    protected override long MillisecondsLeft => CharacterDataManager.Instance.GetSsrCharacterGiftLeftTime();

    protected override int ModelsNeeded => 0;

    public override void OnEnterClick() => Panels.ShowUIWithInputData(Panel, UIGroup.SECOND, PayProductEnum.SsrCharacterGetGift);

    protected override void OnEnded()
    {
        // Cleared before the base refreshes all entrances, so that they already find the gift
        // ended.
        CharacterDataManager.Instance.ClearSsrCharacterGiftLeftTime();
        base.OnEnded();
    }
}
