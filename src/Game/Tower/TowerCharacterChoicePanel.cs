/*
 * Turns a tower floor into the demand that the choice sheet displays, and starts the floor with
 * the chosen characters. Begin stores the scores in TowerDataManager, then enters at once or,
 * after an interstitial in an attribute tower, when that has closed. Enter fetches missing level
 * bundles before StartFloor, which works on the manager's own Floor, so that must be the floor
 * shown here.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>Chooses the characters for a floor of a tower. Its data is the floor.</summary>
public sealed class TowerCharacterChoicePanel : CharacterChoiceSheet
{
    private TowerLevelconfig floor = new();

    protected override ChoiceDemand Demand
    {
        get
        {
            var shares = LevelNo2.ReadShares(floor.roleAddition);
            var garden = CharacterScore.Garden(GardenGrowth, floor.levelScore);
            return new(Level, floor.tags, new(shares, garden), floor.roleCount, Recommended, floor.operateScore);
        }
    }

    protected override int MostShares => 3;

    private static TowerDataManager Towers => TowerDataManager.Instance;

    private PuzzleName Level => (PuzzleName)floor.levelId;

    /// <summary>
    /// Growth counts only up to the limit: 30 with a limit of 20 gives 20.
    /// </summary>
    private int GardenGrowth => Math.Min(floor.treeAddition, floor.limitAddition);

    /// <summary>
    /// Score needed per piece: if goalScore / Share comes to 1000, 300 pieces give 3. A level
    /// without data or pieces gives 0.
    /// </summary>
    private int Recommended => PlayerDataManager.Instance.GetLevelDataById(Level) is { PieceNum: > 0 and var pieces }
        ? (int)MathF.Round(floor.goalScore / PlacementScore.Share / pieces)
        : 0;

    public override void Init(object? data)
    {
        floor = data as TowerLevelconfig ?? floor;
        ShowDemand();
    }

    public override void OnCloseBtnCallBack()
    {
        World.IsAutoOperate = false;
        HomeUi.Close(GameState.TowerCharacterChoicePanel);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        this.Listen(AdsMgr.Instance.InterstitialClosed, OnInterstitialClosed);
    }

    /// <summary>The ticket is paid when nothing can keep the level from starting any more.</summary>
    protected override void Begin()
    {
        Towers.Recommended = Recommended;
        // Each score is rounded up before adding, so 10.2 and 5.1 make 17, not 16.
        Towers.TeamScore = Picker.Chosen.Sum(id => (int)MathF.Ceiling(World.GetCharacterTotalScore(id)));
        if (!Towers.GetIsAttributeTower() || !AdsMgr.Instance.ShowInterstitialAdWithResult(InterstitialScene.AttributeTowerEnter)) Enter();
    }

    protected override void OnGuideBtnClickBack() => HomeUi.Tell(Texts.Get(TextId.TowerGardenHelps, GardenGrowth, floor.limitAddition));

    private void OnInterstitialClosed(InterstitialScene scene)
    {
        // The signal carries the scene, and interstitials of other scenes must not start the
        // floor.
        if (scene == InterstitialScene.AttributeTowerEnter) Enter();
    }

    private void Enter()
    {
        if (AssetProvider.IsLevelDownloaded(Level)) Towers.StartFloor();
        else AssetProvider.DownloadMultiAsset([.. BundleNames.ToPlay(Level)], Towers.StartFloor);
    }
}
