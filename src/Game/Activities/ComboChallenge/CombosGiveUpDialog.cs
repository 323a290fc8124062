using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>Asks whether to play the runs for the present model again instead of buying what is missing.</summary>
public sealed class CombosGiveUpDialog : Component
{
    private const int GaveUpStars = 3, GaveUpItems = 4;

    private static CombosPopManager Combos => CombosPopManager.Instance;

    private void OnYesClickBtn()
    {
        var report = Combos.Data is { levelExchangeStatus: CombosExchangeStatus.LacksStars } ? GaveUpStars : GaveUpItems;
        Combos.GiveUp(reply =>
        {
            OnCancelClick();
            if (ActivityDialogs.Accept(reply))
                ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_combo_challenge, report, reply.Data!.levelNo);
        });
    }

    /// <summary>Leaves the way to other activities free. The offer comes back with the page's button.</summary>
    private void OnCancelClick() => HomeUi.Close(
        GameState.CombosPopSuppGiveUpDialog, GameState.CombosPopSuppPropsDialog, GameState.CombosPopSuppStarsDialog);
}
