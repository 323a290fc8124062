/*
 * Brings the tower into a state that fits a PlayerStage, and fills its dialogs with sample
 * rewards. Advance sets flags, storage and guide, while TryOpen prepares one GameState and returns
 * true only if it has opened the dialog itself. Both hand out the same Rewards.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Spares prepared players the tower's announcement and guide, and opens its dialogs with something to show.</summary>
public sealed class FortunePlayerSetup : IPlayerSetup
{
    private static Dictionary<int, int> Rewards => new()
    {
        [(int)FragmentType.Fortune_Cmn1_SilverCoin] = 120,
        [(int)FragmentType.Fortune_Cmn2_Stamp] = 6,
        [(int)FragmentType.Fortune_Cmn3_Balloon] = 4,
        [(int)FragmentType.Fortune_Special_RareFrag] = 1,
    };

    public void Advance(PlayerStage stage)
    {
        // This runs before the stage is looked at, so the announcement is held back for a hundred
        // years at every stage.
        new DailyFlag(FortuneManager.AnnouncedKey).SetUntil(TimeManager.Now.AddYears(100));
        if (stage == PlayerStage.Veteran && FortuneManager.Instance.IsActivated())
        {
            new FortuneDebugOptions().GetTicketsAndCoupons();
            foreach (var (item, count) in Rewards) FortuneManager.Instance.AddStorage(item, count);
        }

        // A Veteran leaves here with the guide untouched; only Rich goes on to skip it.
        if (stage != PlayerStage.Rich) return;

        FortuneManager.Instance.SkipGuide();
        FortuneKeys.Kit.Value = 0;
    }

    public bool TryOpen(GameState state)
    {
        switch (state)
        {
            case GameState.FortuneReliveDialog:
                // The ride is started before its reward cache is filled. The false then tells the
                // caller that the dialog has only been prepared, not opened.
                FortuneManager.Instance.TowerStart();
                foreach (var (item, count) in Rewards) FortuneManager.Instance.RewardHandler.AddRewardCache(item, count);
                return false;
            case GameState.FortuneCompensationPanel:
                foreach (var (item, count) in Rewards) FortuneManager.Instance.AddStorage(item, count);
                return false;
            case GameState.FortuneRewardDialog:
                HomeUi.Open<FortuneRewardDialog>(state)!.Show(Rewards);
                return true;
            case GameState.FortuneBuyDiamondDialog:
                HomeUi.Open<FortuneBuyDiamondDialog>(state, UIGroup.SECOND)!.Init(10);
                return true;
            default:
                return false;
        }
    }
}
