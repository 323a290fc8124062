/*
 * Lets the player pick characters for a treasure hunt challenge and then starts the attempt. Init
 * takes the challenge, from which the demand, the picture and the score bar are drawn. Begin makes
 * sure the level's assets are present before Start asks the server for the attempt.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>Chooses the characters for a challenge. Its data says what the challenge asks for.</summary>
public sealed class THCharacterChoicePanel : CharacterChoiceSheet
{
    /// <summary>
    /// Starts as an empty challenge, so the properties can be read before Init.
    /// </summary>
    private TreasureHuntChallengeLevelData challenge = new();

    /// <summary>Shown when the attempt takes energy.</summary>
    public SceneObject BtnPowerOKObj = null!;
    public Image Fill = null!;
    public Text ScoreTextInfo = null!;
    public RewardPicture ModelPicture = null!;

    /// <summary>
    /// Built anew from the challenge at each read. The recommended score spreads the missing points
    /// over the level's pieces: with 2000 missing and 100 pieces it is 20 divided by
    /// PlacementScore.Share, rounded. It is 0 when the level is unknown or has no pieces.
    /// </summary>
    protected override ChoiceDemand Demand => new(
        Level, challenge.characterMainProperty,
        new(new Dictionary<int, int> { [challenge.characterMainProperty] = 100 },
            CharacterScore.Garden(challenge.gardenBonus, challenge.levelScore)),
        Places: 3, Recommended, challenge.operateScore);

    private static TreasureHuntManager Hunt => TreasureHuntManager.Instance;

    private PuzzleName Level => (PuzzleName)challenge.levelId;

    /// <summary>The score with which plain building reaches the rest of the goal.</summary>
    private int Recommended => PlayerDataManager.Instance.GetLevelDataById(Level) is { PieceNum: > 0 and var pieces }
        ? (int)MathF.Round((challenge.goalScore - challenge.totalScore) / PlacementScore.Share / pieces)
        : 0;

    public override void Init(object? data)
    {
        // Data of another type leaves the former challenge in place. The assignment comes first
        // because Demand and Level read this field.
        challenge = data as TreasureHuntChallengeLevelData ?? challenge;
        ShowDemand();
        ModelPicture.ShowLevel(Level);
        BtnPowerOKObj.SetActive(challenge.firstFight > 0);
        ScoreTextInfo.Text = Texts.Labelled(TextId.CombosScore, Texts.Progress(challenge.totalScore, challenge.goalScore));
        // Kept within a full bar, so 450 of 300 gives 1, and a goal of 0 does not divide by zero.
        Fill.FillAmount = Math.Min(challenge.totalScore / (float)Math.Max(challenge.goalScore, 1), 1);
    }

    public override void OnCloseBtnCallBack()
    {
        // Closing the sheet also switches automatic operation off.
        World.IsAutoOperate = false;
        HomeUi.Close(GameState.THCharacterChoicePanel);
    }

    /// <summary>The energy is paid when nothing can keep the level from starting any more.</summary>
    protected override void Begin()
    {
        // Without the assets, Start is handed to the download as its callback, so no attempt is
        // requested before then.
        if (AssetProvider.IsLevelDownloaded(Level)) Start();
        else AssetProvider.DownloadMultiAsset([.. BundleNames.ToPlay(Level)], Start);
    }

    protected override void OnGuideBtnClickBack() => HomeUi.Tell(Texts.Get(TextId.GardenAddsToScore, Texts.Percent(challenge.gardenBonus)));

    private static void Start() => Hunt.StartAttempt(reply =>
    {
        // This code is answered as a lack of energy: it opens the energy offer in place of the
        // usual handling of replies.
        if (reply.Code == NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH) TreasureHuntOffers.Open(GoodsType.Energy);
        else ActivityDialogs.Accept(reply);
    });
}
