using Brenvale.Engine;
using Brenvale.Game.Activities.TieIns;
using Brenvale.Game.Ads;
using Brenvale.Game.Assets;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Home;

/// <summary>One attempt to enter a level from its card. It outlasts dialogs and replies, during which the card may be reused.</summary>
/// <param name="card">Needed only for a level that is not playable yet.</param>
internal sealed class LevelEntry(PuzzleName level, LevelData data, LevelTitleItem? card = null)
{
    /// <summary>False during start-up, while a level is starting, and while one is being bought.</summary>
    public static bool IsPossible => AssetProvider.Instance.IsInitSuccess && !Puzzle.IsEnterBattle && !Payment.IsPaying;

    public static bool IsOnKitDetail => UIManager.Instance.IsOpenPanel(GameState.KitInfoPanel);

    public PuzzleName Level => level;

    public LevelData Data => data;

    public Kit Kit => data.KitIndex;

    public bool IsPlayable => Player.GetIsUnlocked(level);

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static PuzzleManager Puzzle => PuzzleManager.Instance;

    private LevelSale Sale => new(level, LevelPurchase.CoinSceneOf(Kit), StartPuzzle);

    private bool IsUnderWay => !data.IsFinish || Player.IsHaveProgress(level);

    /// <summary>Starts the level, or leads to what its play mode asks for.</summary>
    public void Enter()
    {
        Player.SetLevelOnEnterNotCompleteValue(level, IsUnderWay);
        Puzzle.SetCurrentPuzzleName(level);
        if (IsPlayable)
        {
            if (level == PuzzleName.Tamberlo) TamberloManager.Instance.EnterTamberloPuzzle();
            if (data.PlayMode == PlayMode.PlayMode_Free && IsInterstitialDue())
                AdsMgr.Instance.ShowInterstitialAd(InterstitialScene.PuzzleStart);
            StartPuzzle();
        }
        else if (data.PlayMode == PlayMode.PlayMode_Ad) EnterAdLevel();
        else if (data.PlayMode == PlayMode.PlayMode_Pay) LevelPurchase.HandleBuyPayLevel(Sale);
        else if (data.PlayMode == PlayMode.PlayMode_Diamond) LevelPurchase.HandleBuyPayLevelByDiamond(Sale);
        else ActivityLevelRoutes.Follow(this);
    }

    public void StartPuzzle()
    {
        card.OrNone()?.Refresh();
        HomeUi.Close(GameState.ToastPrefab);
        Puzzle.SetCurrentPuzzleName(level);
        Puzzle.StartPuzzle(level, new() { IsFromKitInfo = IsOnKitDetail });
    }

    private void EnterAdLevel()
    {
        // The video's reward unlocks and starts the current level.
        if (LevelOffer.HasMonthCard || LevelOffer.HasRemovedAds) StartPuzzle();
        else card!.Get<WatchVideoBtn>()!.Offer(_ => card.Refresh());
    }

    private bool IsInterstitialDue()
    {
        var adUsers = AdUserManager.Instance;
        if (adUsers.GetAdUserType() == AdUserType.IAA) return adUsers.IsShowInterstitialAd(IaaConfigType.EnterPuzzle, level) && IsUnderWay;
        return !CloudMgr.Instance.GetBoolValue("IsShieldInterstitialAdWhenEnterLevel", true)
            && level is not (PuzzleName.Windmill or PuzzleName.DutchCottage)
            && FirebaseMgr.GetFirebaseBoolean("BV_EnterFreeLevelInterstitialSwitch", true) && IsUnderWay;
    }
}
